/*
 * Draws a block's title as an accessible header, or nothing when the title is missing or empty.
 * The block index only serves to tell the test ids of the headers apart.
 */
import { Text } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { StyleFactory } from '../../design/theme/StyleFactory';
import { useThemeStyle } from '../../design/theme/useThemeStyle';

interface IssueBlockHeaderProps {
  title?: string;
  blockIndex: number;
}

export function IssueBlockHeader({ title, blockIndex }: IssueBlockHeaderProps) {
  const style = useThemeStyle(themeStyles);
  // Comes after the style hook, which has to run on every render, whether or not there is a title.
  if (!title) return null;
  return (
    <Text
      {...testProps(`${accessibilityLabels.ISSUE_PAGE.ISSUE_LIST_TITLE}-${blockIndex}`)}
      {...spokenText(title)}
      accessibilityRole="header"
      maxFontSizeMultiplier={getMultiplier(style.title, 4)}
      style={style.title}
    >
      {title}
    </Text>
  );
}

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  title: {
    paddingHorizontal: 15,
    paddingTop: 20,
    paddingBottom: 12,
    fontSize: 20,
    lineHeight: 28,
    fontFamily: 'PingFangHK-Medium',
    fontWeight: 'bold',
    color: colors.primaryText,
  },
}));
