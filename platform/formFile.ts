interface FormFile {
  name: string;
  /** Where the file lies on the device. */
  path: string;
  type: string;
  size?: number;
}

/** Adds a file of the device to a form: the network layer reads it from its path when the form is sent. */
export async function appendFile(form: FormData, field: string, file: FormFile): Promise<void> {
  const { name, path, type, size } = file;
  const uri = path.startsWith('/') ? `file://${path}` : path;
  form.append(field, { name, type, size, uri } as unknown as Blob);
}
