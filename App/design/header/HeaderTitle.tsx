import { HeaderTitle as NavigationHeaderTitle } from '@react-navigation/elements';
import { type ComponentProps, memo } from 'react';

type HeaderTitleProps = ComponentProps<typeof NavigationHeaderTitle>;

/** A header's title; it grows a little with the system's text size. */
export const HeaderTitle = memo(
  (props: HeaderTitleProps) => <NavigationHeaderTitle {...props} maxFontSizeMultiplier={1.25} />,
  (previous, next) => previous.children === next.children && previous.style === next.style,
);
HeaderTitle.displayName = 'HeaderTitle';
