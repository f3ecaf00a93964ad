export default {
  fs: { dirs: { DocumentDir: '/documents' }, exists: jest.fn(), stat: jest.fn(), unlink: jest.fn() },
  config: jest.fn(),
};
