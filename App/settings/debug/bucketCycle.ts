const BUCKET_IDS = ['default', '00000', '00001', '00002', '00003', '00004'];

/** The next analytics bucket; after the last and after an unknown one it is "default". */
export const getNextBucketId = (bucketId: string): string =>
  BUCKET_IDS[(BUCKET_IDS.indexOf(bucketId) + 1) % BUCKET_IDS.length];
