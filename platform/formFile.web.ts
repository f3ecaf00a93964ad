interface FormFile {
  name: string;
  /** An address that the page can read, such as that of a picked image. */
  path: string;
  type: string;
  size?: number;
}

export async function appendFile(form: FormData, field: string, file: FormFile): Promise<void> {
  const content = await (await fetch(file.path)).arrayBuffer();
  form.append(field, new Blob([content], { type: file.type }), file.name);
}
