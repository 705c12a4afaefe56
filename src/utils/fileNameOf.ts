/** What follows the last "/". The addresses of a browser have no extension there. */
export function fileNameOf(uri: string) {
  const name = uri.slice(uri.lastIndexOf('/') + 1);
  return /\.\w+$/.test(name) ? name : `${name}.jpg`;
}
