/*
 * Stacks two optional parts above the comments: whatever `renderHeader` returns, and an ad. The ad
 * needs both an `adTag` from the app's config and `adParams` from the opener.
 */
import { StyleSheet, View } from 'react-native';
import { ArticleDetailAdvertisement } from '../../ads/ArticleDetailAdvertisement';
import { spacing } from '../../design/kit/tokens';
import { useAppContext } from '../../shell/context/AppContext';
import type { CommentPanelInfo } from './commentPanelInfo';

/** Above the comments: what their opener brings, and an ad. */
export function CommentHeader({ adParams, renderHeader }: Partial<CommentPanelInfo>) {
  // Without a config entry the empty object leaves `adTag` undefined, so no ad is drawn.
  const { adTag, sizes } = useAppContext().adConfig.COMMENT_POP_UP_HEADER ?? {};
  return (
    <>
      {renderHeader && <View style={style.header}>{renderHeader()}</View>}
      {adTag && adParams && (
        <ArticleDetailAdvertisement
          {...adParams}
          mainCategoryId={adParams.mainCategoryId === undefined ? undefined : String(adParams.mainCategoryId)}
          adTag={adTag}
          sizes={sizes ?? []}
        />
      )}
    </>
  );
}

const style = StyleSheet.create({ header: { marginVertical: spacing.xs } });
