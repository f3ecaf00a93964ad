/*
 * Checks that overlapping calls of `updateThirdPartySetting` leave the tags as the last call wants
 * them, with the push service replaced by a plain object.
 */
import { pushService } from '../../platform/pushService';
import { updateThirdPartySetting } from './updateThirdPartySetting';

test('a logout right after a login leaves no tag of the member behind', async () => {
  const tags: Record<string, string> = {};
  const flush = () => new Promise((resolve) => setTimeout(resolve, 20));
  // Hands out a copy, so later changes to `tags` don't alter an answer already given.
  jest.spyOn(pushService, 'getTags').mockImplementation(async () => ({ ...tags }));
  const add = jest.spyOn(pushService, 'addTag').mockImplementation((name, value) => {
    tags[name] = value;
  });
  jest.spyOn(pushService, 'removeTag').mockImplementation((name) => {
    delete tags[name];
  });
  // Neither call is awaited, so the logout comes while the login may still be at work.
  updateThirdPartySetting('7');
  updateThirdPartySetting();
  await flush();
  expect(tags).toEqual({});
  updateThirdPartySetting('7');
  updateThirdPartySetting('7');
  await flush();
  expect(tags).toEqual({ accountId: '7' });
  // Three of the four calls name the member, yet the tag may be added only twice.
  expect(add).toHaveBeenCalledTimes(2);
});
