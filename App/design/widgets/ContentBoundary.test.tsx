/*
 * Checks that one title that can't be drawn disappears alone, is reported once, and is drawn after
 * all when its content changes. Each title has a boundary of its own.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { crashReporter } from '../../../platform/crashReporter';
import { ContentBoundary } from './ContentBoundary';

/**
 * The cast lets null through to `trim`, which throws while rendering: that is the failure the
 * boundary has to catch.
 */
function Title({ article }: { article: { title: string | null } }) {
  return <Text>{(article.title as string).trim()}</Text>;
}

const Page = ({ titles }: { titles: (string | null)[] }) =>
  titles.map((title, index) => {
    // A new object on each render, and the boundary compares by identity, so a rerender gives
    // every title another chance.
    const article = { title };
    return (
      <ContentBoundary key={index} content={article}>
        <Title article={article} />
      </ContentBoundary>
    );
  });

it('leaves out what cannot be drawn until there is something else to draw', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const report = jest.spyOn(crashReporter, 'recordError').mockImplementation();

  const { rerender } = await render(<Page titles={['一', null, '三']} />);
  expect(screen.queryAllByText(/./).map(({ props }) => props.children)).toEqual(['一', '三']);
  expect(report).toHaveBeenCalledTimes(1);
  await rerender(<Page titles={['一', '二', '三']} />);
  screen.getByText('二');
});
