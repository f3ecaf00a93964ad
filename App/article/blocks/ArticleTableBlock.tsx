/*
 * Renders table data as an HTML page in a web view and brings presses on its links back to the
 * app. The page posts a message for a press, readPressedLink extracts the link, and
 * pressInsideLink runs the callbacks it was given.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing, useAppDesign } from '../../design/kit';
import { ApplicationStyles } from '../../design/styles/ApplicationStyles';
import type { FontLevel } from '../articleTextStyles';
import type { TableData } from './articleBlock';
import { type InsideLinkProps, pressInsideLink } from './pressInsideLink';
import { createTablePage, readPressedLink } from './tablePage';
import { ZeloAutoHeightWebView } from './ZeloAutoHeightWebView';

interface ArticleTableBlockProps extends InsideLinkProps {
  fontScale: FontLevel;
  tableData: TableData;
}

/** A structured table, set as a page: cells that span and wrap are a browser's business. */
export function ArticleTableBlock({ fontScale, tableData, ...callbacks }: ArticleTableBlockProps) {
  const { theme } = useAppDesign(() => null);
  const { colorScheme, colors } = theme;
  // Text size and colours are part of the page itself, so a change in any of them, or in the
  // table, builds a new one. Otherwise the source object stays the same.
  const source = useMemo(
    () => ({ html: createTablePage(tableData, { fontScale, colors, isDark: colorScheme === 'dark' }) }),
    [tableData, fontScale, colors, colorScheme],
  );
  // The page already has the reader's font level, so textZoom at 100 keeps Android's system font
  // scale from enlarging it again.
  return (
    <View style={[ApplicationStyles.block.marginBottom, style.block]}>
      <ZeloAutoHeightWebView
        source={source}
        style={style.page}
        scrollEnabled={false}
        textZoom={100}
        onMessage={({ nativeEvent }) => {
          // A message that yields no link is ignored.
          const link = readPressedLink(nativeEvent.data);
          if (link) pressInsideLink(link, callbacks);
        }}
      />
    </View>
  );
}

const style = StyleSheet.create({
  block: { paddingHorizontal: spacing.xs },
  page: { width: '100%' },
});
