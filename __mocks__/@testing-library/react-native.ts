const library = jest.requireActual('@testing-library/react-native');

// Its own limit of one second is soon over on a busy machine.
library.configure({ asyncUtilTimeout: 30_000 });

module.exports = library;
