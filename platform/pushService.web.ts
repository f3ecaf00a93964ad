const tags: Record<string, string> = {};

export const pushService = {
  /** The tags of this page's reader. */
  getTags: async (): Promise<Record<string, string>> => ({ ...tags }),
  addTag: (name: string, value: string): void => {
    tags[name] = value;
  },
  removeTag: (name: string): void => {
    delete tags[name];
  },
};
