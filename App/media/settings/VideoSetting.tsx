/*
 * Draws the video settings from a list of rows and sends each press to the handler of its section
 * or switch. As a page, every choice goes to the store. As a panel over a player, quality and
 * subtitles go to the owner, the route params and the native player instead, while autoplay and
 * the switches still change the stored preferences. Both the store and the params feed the row
 * list, so a choice comes back as a moved tick.
 */
import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { showAlert } from '../../../platform/alert';
import { setClipboardText } from '../../../platform/clipboard';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { ArticleActions } from '../../article/articleState';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ChoiceRow } from '../../design/rows/ChoiceRow';
import { MenuRow } from '../../design/rows/MenuRow';
import { useAndroidBackHandler } from '../../design/widgets/useAndroidBackHandler';
import { t } from '../../localisation/i18n';
import { showAdVastToggleSelector } from '../../settings/debugState';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import {
  mapPreferenceToTextTrack,
  mapTextTrackToPreference,
  setPreferredVideoQuality,
} from '../player/trackPreferences';
import { ZeloVideoViewManager } from '../player/ZeloVideoViewManager';
import type { VideoPanelParams } from '../routeParams';
import {
  AutoplayConfigOption,
  autoplayConfigSelector,
  toggleAutoPlayAndCellular,
  toggleAutoPlayInList,
  toggleVideoSticky,
  toggleVideoTimeCache,
  updateVideoQuality,
  updateVideoSubtitle,
  type VideoQuality,
  type VideoSubtitle,
} from '../videoSettingState';
import {
  type ChoiceSection,
  getVideoSettingRows,
  type VideoSettingRow,
  type VideoSwitch,
} from './videoSettingRows';

/**
 * The section is part of the key because a value can occur in two of them: 'off' is a choice of
 * autoplay and of subtitles, and the two rows would otherwise share a React key.
 */
const keyOf = (row: VideoSettingRow) => `${row.type} ${'section' in row ? row.section : ''} ${row.key}`;
const onOrOff = (value: boolean) => (value ? 'on' : 'off');

/** The reader's video preferences; over a player, also the quality and subtitles of its video. */
export function VideoSetting() {
  const { style } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const navigation = useNavigation<{ goBack(): void; setParams(params: Partial<VideoPanelParams>): void }>();
  const params = useRoute().params as { mode: 'page' } | VideoPanelParams;
  // From here on, a defined panel means that a player is behind the screen.
  const panel = params.mode === 'page' ? undefined : params;
  const setting = useAppSelector((state) => state.videoSetting);
  // In any other configuration the autoplay rows are still drawn, but disabled.
  const canChooseAutoplay = useAppSelector(autoplayConfigSelector) === AutoplayConfigOption.USER_PREFERENCE;
  const showsAdAddress = useAppSelector(showAdVastToggleSelector);

  const source = panel ? (panel.isFromListing ? 'listing' : 'content') : 'setting';
  const trackClick = (button: string, value: string) =>
    Tracker.trackEvent(EVT_CATEGORY.VIDEO_SETTING, EVT_ACTION.CLICK, { button, source, value });

  // An effect event sees the current params without being a dependency, so the focus effect below
  // can stay the same function.
  const onFocus = useEffectEvent(() => {
    panel?.onVideoSettingOpen?.();
    Tracker.trackEvent(EVT_CATEGORY.VIDEO_SETTING, EVT_ACTION.VIEW, { source });
  });
  const onBlur = useEffectEvent(() => panel?.onVideoSettingClose?.());
  // The callback must keep its identity. A new one at each drawing would run the effect again and
  // report another opening and closing after every choice.
  useFocusEffect(
    useCallback(() => {
      onFocus();
      // Runs when the screen loses the focus and also when it is unmounted with it.
      return () => onBlur();
    }, []),
  );
  useAndroidBackHandler(
    useCallback(() => {
      if (params.mode !== 'page') navigation.goBack();
      // True claims the back press after the panel has closed itself; false leaves the page to the
      // usual handling.
      return params.mode !== 'page';
    }, [navigation, params.mode]),
  );

  const chooseAutoplay = (button: string, enableAutoPlay: boolean, enableCellular: boolean) => {
    // Tracked before the dispatch, so the value tells how the list switch stood when the reader
    // pressed.
    trackClick(button, setting.enableAutoPlayInList ? 'listing_on' : 'listing_off');
    dispatch(toggleAutoPlayAndCellular({ enableAutoPlay, enableCellular }));
  };

  const choose: Record<ChoiceSection, (key: string) => void> = {
    quality(key) {
      const quality = key as VideoQuality;
      trackClick('quality', quality);
      if (panel) {
        panel.onSelectVideoQuality(quality);
        // The tick in the panel follows this param. Without the change the player would switch
        // while the old quality stayed ticked.
        navigation.setParams({ currentQuality: quality });
        // Acts on the tracks of this player only; the stored quality is left as it was.
        setPreferredVideoQuality(quality, panel.videoQualityList);
      } else {
        dispatch(updateVideoQuality(quality));
      }
    },
    autoplay(key) {
      // Three choices are kept as two flags: 'off' is false and false, 'wifiOnly' true and false,
      // and what remains true and true.
      if (key === 'off') chooseAutoplay('autoplay_off', false, false);
      else if (key === 'wifiOnly') chooseAutoplay('autoplay_wifi', true, false);
      else chooseAutoplay('autoplay_data', true, true);
    },
    subtitle(key) {
      trackClick('subtitle', mapPreferenceToTextTrack(key));
      if (panel) {
        panel.onSelectVideoSubtitle(key);
        navigation.setParams({ currentSubtitle: key });
        // Track names and preference keys are written differently, so each name is mapped to its
        // key before the two are compared.
        const track = panel.videoSubtitleList?.find(
          ({ trackName }) => mapTextTrackToPreference(trackName) === key,
        );
        // A key without a track changes nothing in the player. The comparison with undefined lets
        // an id of 0 through.
        if (track?.id !== undefined) ZeloVideoViewManager.changeTextTrack(track.id);
      } else {
        dispatch(updateVideoSubtitle(key as VideoSubtitle));
      }
    },
    vast() {
      // The row can be pressed even when it has no address to copy, and then nothing happens.
      if (!panel?.adVastUrl) return;
      setClipboardText(panel.adVastUrl);
      showAlert('', 'Copied', [{ text: t('confirm') }]);
    },
  };

  // Keyed by the switch names of the row list, so a new switch there doesn't compile until it has
  // a handler here.
  const turn: Record<VideoSwitch, (value: boolean) => void> = {
    autoPlayInList: (value) => dispatch(toggleAutoPlayInList(value)),
    sticky(value) {
      trackClick('sticky', onOrOff(value));
      dispatch(toggleVideoSticky(value));
      // The article state has its own copy of this setting; both must be written together or they
      // would disagree.
      dispatch(ArticleActions.toggleVideoStickyInArticle(value));
    },
    cache(value) {
      trackClick('video_time_cache', onOrOff(value));
      dispatch(toggleVideoTimeCache(value));
    },
  };

  // The row type decides which other fields exist, so each case can read only those of its own
  // kind.
  const drawRow = (row: VideoSettingRow) => {
    switch (row.type) {
      case 'title':
        return (
          <Text allowFontScaling={false} style={style.title}>
            {row.label}
          </Text>
        );
      case 'footer':
        return (
          <Text selectable maxFontSizeMultiplier={1.3} style={style.footer}>
            {row.text}
          </Text>
        );
      case 'switch':
        return (
          <MenuRow
            label={row.label}
            rightComponent="switch"
            switchValue={row.value}
            onSwitchValueChange={turn[row.key]}
          />
        );
      case 'choice':
        return (
          <ChoiceRow
            label={row.label}
            isTicked={row.isTicked}
            isDisabled={row.isDisabled}
            onPressRow={() => choose[row.section](row.key)}
          />
        );
    }
  };

  // Built anew at each drawing, from the params and the store as they are now.
  const rows = getVideoSettingRows({ panel, setting, canChooseAutoplay, showsAdAddress });
  return (
    <ScrollView
      {...testProps(accessibilityLabels.VIDEO_SETTING_SCREEN)}
      accessible={false}
      style={style.screen}
      contentContainerStyle={{ paddingBottom: bottom + style.content.paddingBottom }}
    >
      {rows.map((row, index) => (
        <View key={keyOf(row)} style={index > 0 && (row.type === 'title' ? style.section : style.row)}>
          {drawRow(row)}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The bottom padding of content isn't used as a style by itself: the screen adds the safe area to
 * it. A title below the first row gets the section line, so the screen doesn't begin with one.
 */
const createStyle = ({ spacing, stroke, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    content: { paddingBottom: spacing.xl },
    section: { borderTopWidth: stroke.s, borderTopColor: colors.stroke.S1, marginTop: spacing.xs },
    row: {},
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H6,
      paddingTop: spacing.m,
      paddingBottom: spacing.xxs,
      paddingHorizontal: spacing.m,
      color: colors.typographyAndIcon.S1,
    },
    footer: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      paddingVertical: spacing.xs,
      paddingHorizontal: spacing.m,
      color: colors.typographyAndIcon.S1,
    },
  });
