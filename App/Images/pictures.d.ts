/** A picture's file is required by its plain name; the bundler picks the density. */
declare namespace NodeJS {
  type Require = (picture: `${string}.png` | `${string}.gif`) => import('react-native').ImageRequireSource;
}
