/** The route names of the bottom tabs. */
export const bottomTabRoutes = {
  home: 'Home',
  me: 'Me',
  member: 'Member',
  services: 'Services',
  video: 'Video',
} as const;
/**
 * The union of the values, not of the keys: 'Home' belongs to it, 'home' doesn't.
 */
export type BottomTabRoute = (typeof bottomTabRoutes)[keyof typeof bottomTabRoutes];

/**
 * A missing name gives false.
 */
export const isBottomTabRoute = (name: string | undefined): name is BottomTabRoute =>
  Object.values<string | undefined>(bottomTabRoutes).includes(name);
