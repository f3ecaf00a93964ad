/*
 * Shows a small menu at the top right, over a dimmed page, for sharing, copying or opening the
 * page's address. The rows are drawn from `CHOICES`, and a tap goes through `choose`, which closes
 * the menu, records the choice and runs it. The component keeps no state of its own: the modal
 * shows for as long as it is mounted, so the owner must remove it in `onCloseShareDialog`.
 */
import { Image, type ImageSourcePropType, Modal, Pressable, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { setClipboardText } from '../../../platform/clipboard';
import { EVT_WEBVIEW_SHARE_ACTIONS } from '../../analytics/events';
import { type AppDesign, lightColor, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { openURL } from '../../shell/navigation/navigation';
import { share } from '../../utilities/shareSheet';
import { trackSharing } from '../webViewEvents';

interface WVShareDialogAndroidProps {
  accountId?: string;
  url: string;
  webviewTitle: string;
  onCloseShareDialog: () => void;
}

/**
 * `type` is both the value sent to analytics and the React key of the row, so it must be unique.
 * `textKey` is translated on rendering, not when the list is built.
 */
interface Choice {
  icon: ImageSourcePropType;
  textKey: string;
  type: string;
  run: (url: string, title: string) => unknown;
}

const { COPY_LINK, OPEN_IN_BROWSER, SHARE } = EVT_WEBVIEW_SHARE_ACTIONS;
const { icoBrowserDefault, icoCopyLinkDefault } = Images.webViewNavigationBar;

const CHOICES: Choice[] = [
  {
    icon: Images.icoShare,
    textKey: 'shareDialog.share',
    type: SHARE,
    run: (url, title) => share({ message: title, url }),
  },
  { icon: icoCopyLinkDefault, textKey: 'shareDialog.copyLink', type: COPY_LINK, run: setClipboardText },
  {
    icon: icoBrowserDefault,
    textKey: 'shareDialog.browser',
    type: OPEN_IN_BROWSER,
    // Wrapped so that the title, which `choose` passes second, doesn't reach `openURL` as an
    // argument.
    run: (url) => openURL(url),
  },
];

/** What a reader can do with the page's address. */
export function WVShareDialogAndroid(props: WVShareDialogAndroidProps) {
  const { accountId, onCloseShareDialog, url, webviewTitle } = props;
  const { style } = useAppDesign(createStyle);
  // The modal draws beneath the translucent status bar, so the list is moved down by this inset.
  const { top } = useSafeAreaInsets();

  const choose = ({ run, type }: Choice) => {
    // Closing comes first, so the menu goes away even when there is no address; in that case
    // nothing is tracked or run.
    onCloseShareDialog();
    if (!url) return;
    trackSharing(accountId, url, type);
    run(url, webviewTitle);
  };

  // The inner `Pressable` has no handler on purpose: it takes the touches on the list that miss a
  // row, which would otherwise reach the overlay and close the menu. Android's back key closes it
  // through `onRequestClose`.
  return (
    <Modal animationType="slide" transparent statusBarTranslucent onRequestClose={onCloseShareDialog}>
      <Pressable importantForAccessibility="no" style={style.overlay} onPress={onCloseShareDialog}>
        <Pressable importantForAccessibility="no" style={[style.list, { marginTop: top }]}>
          {CHOICES.map((choice) => (
            <Pressable
              key={choice.type}
              accessibilityRole="menuitem"
              style={style.row}
              onPress={() => choose(choice)}
            >
              <Image source={choice.icon} style={style.icon} />
              <Text maxFontSizeMultiplier={1.5} numberOfLines={1} style={style.text}>
                {t(choice.textKey)}
              </Text>
            </Pressable>
          ))}
        </Pressable>
      </Pressable>
    </Modal>
  );
}

/**
 * The rows share the fixed height equally: 160 for three gives about 53 each, and a fourth would
 * leave 40, so a new choice needs a taller list.
 */
const createStyle = ({ cornerRadius, sizing, spacing, typography }: AppDesign) =>
  StyleSheet.create({
    overlay: { flex: 1, alignItems: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.4)' },
    list: {
      width: 258,
      height: 160,
      marginRight: spacing.xxs,
      borderRadius: cornerRadius.s - 2,
      backgroundColor: lightColor.static.white,
    },
    row: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.m,
      paddingHorizontal: spacing.m,
    },
    icon: { width: sizing.s, height: sizing.s, tintColor: lightColor.static.black },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      flex: 1,
      color: lightColor.static.black,
    },
  });
