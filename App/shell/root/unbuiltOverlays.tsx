/** What the root container draws over every screen and is still to be built: the places are taken already. */
const Nothing = () => null;

/** Driven through their modules, which the root container hands the mounted overlay. */
export const PromptMessage = Nothing;
