import BlobUtil from 'react-native-blob-util';

const toPath = (fileUrl: string) => fileUrl.replace(/^file:\/\//, '');

/** Files of the app's own, each named by its "file://" address. */
export const files = {
  documentsPath: (): string => BlobUtil.fs.dirs.DocumentDir,
  /** Gives the number of bytes written; a reply without success writes none. */
  async download(fromUrl: string, fileUrl: string): Promise<number> {
    const path = toPath(fileUrl);
    const reply = await BlobUtil.config({ path, overwrite: true }).fetch('GET', fromUrl);
    const { status } = reply.info();
    if (status < 200 || status >= 300) {
      await BlobUtil.fs.unlink(path);
      return 0;
    }
    return Number((await BlobUtil.fs.stat(path)).size);
  },
  exists: (fileUrl: string): Promise<boolean> => BlobUtil.fs.exists(toPath(fileUrl)),
  remove: (fileUrl: string): Promise<void> => BlobUtil.fs.unlink(toPath(fileUrl)),
  /** The address under which an image view finds the file. */
  toImageUrl: (fileUrl: string): string => fileUrl.replace(/[%?#]/g, encodeURIComponent),
};
