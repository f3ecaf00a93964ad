import { HeaderTitle as NavigationHeaderTitle } from '@react-navigation/elements';
import { type ComponentProps, memo } from 'react';

type HeaderTitleProps = ComponentProps<typeof NavigationHeaderTitle>;

const Title = memo(
  (props: HeaderTitleProps) => <NavigationHeaderTitle {...props} maxFontSizeMultiplier={1.25} />,
  (previous, next) => previous.children === next.children && previous.style === next.style,
);
Title.displayName = 'Title';

/** A header's title; it grows a little with the system's text size. A header only takes a plain function. */
export const HeaderTitle = (props: HeaderTitleProps) => <Title {...props} />;
