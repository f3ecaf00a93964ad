/*
 * Works out what the video settings screen shows, as plain data without any drawing. Each section
 * function takes the same inputs and returns its rows, or none if it doesn't apply, and
 * getVideoSettingRows joins them in order. With a panel, quality and subtitles follow the player;
 * the other settings come from the stored preferences either way.
 */
import { t } from '../../localisation/i18n';
import { mapTextTrackToItem } from '../player/trackPreferences';
import type { VideoPanelParams } from '../routeParams';
import type { VideoSettingState } from '../videoSettingState';

/**
 * Each name needs a handler on the screen, which looks it up by the section of the pressed row.
 */
export type ChoiceSection = 'quality' | 'autoplay' | 'subtitle' | 'vast';
export type VideoSwitch = 'autoPlayInList' | 'sticky' | 'cache';

/**
 * The type field tells the kinds apart; a key has to be unique only among rows of the same type
 * and section.
 */
export type VideoSettingRow =
  | { type: 'title'; key: string; label: string }
  | {
      type: 'choice';
      section: ChoiceSection;
      key: string;
      label: string;
      isTicked: boolean;
      isDisabled?: boolean;
    }
  | { type: 'switch'; key: VideoSwitch; label: string; value: boolean }
  | { type: 'footer'; key: string; text: string };

interface RowInputs {
  /** Of the player whose panel it is; nothing for the stored preferences. */
  panel?: VideoPanelParams;
  setting: VideoSettingState;
  /** The service leaves autoplay to the reader. */
  canChooseAutoplay: boolean;
  showsAdAddress: boolean;
}

const title = (key: string, label: string): VideoSettingRow => ({ type: 'title', key, label });

function qualityRows({ panel, setting }: RowInputs): VideoSettingRow[] {
  // The player may run at another quality than the stored one, so the panel ticks its own.
  const chosen = panel ? panel.currentQuality : setting.videoQuality;
  return [
    title('SECTION_TITLE_VIDEO_QUALITY', t('videoSetting.sectionTitle.videoQuality')),
    ...(['auto', 'high', 'low'] as const).map(
      (key): VideoSettingRow => ({
        type: 'choice',
        section: 'quality',
        key,
        label: t(`videoSetting.panel.videoQuality.${key}`),
        isTicked: key === chosen,
      }),
    ),
    ...(panel
      ? [
          {
            type: 'footer',
            key: 'qualityFooter',
            text: t('videoSetting.sectionFooter.videoQuality'),
          } as const,
        ]
      : []),
  ];
}

function autoplayRows({ canChooseAutoplay, setting }: RowInputs): VideoSettingRow[] {
  const withCellular = setting.enableCellular ? 'wifiAndCellular' : 'wifiOnly';
  // Cellular counts only while autoplay is on: true with false gives 'wifiOnly', but autoplay off
  // gives 'off' whatever the cellular flag says.
  const chosen = setting.enableAutoPlay ? withCellular : 'off';
  return [
    title('SECTION_TITLE_VIDEO_AUTOPLAY', t('videoSetting.sectionTitle.videoAutoPlay')),
    ...(['wifiOnly', 'wifiAndCellular', 'off'] as const).flatMap((key): VideoSettingRow[] => {
      const row: VideoSettingRow = {
        type: 'choice',
        section: 'autoplay',
        key,
        label: t(`videoSetting.commonSetting.videoAutoPlay.${key}`),
        isTicked: key === chosen,
        isDisabled: !canChooseAutoplay,
      };
      // The list switch sits right below the chosen row and moves with it. With 'wifiOnly' chosen
      // the order is wifiOnly, switch, wifiAndCellular, off; with 'off' there is no switch.
      if (key !== chosen || key === 'off') return [row];
      return [
        row,
        {
          type: 'switch',
          key: 'autoPlayInList',
          label: t('videoSetting.commonSetting.videoAutoPlay.autoPlayInList'),
          value: setting.enableAutoPlayInList,
        },
      ];
    }),
  ];
}

function subtitleRows({ panel, setting }: RowInputs): VideoSettingRow[] {
  const chosen = panel ? panel.currentSubtitle : setting.videoSubtitle;
  // The page offers four fixed names, the panel only what its player reported; a missing list
  // counts as an empty one.
  const trackNames = panel
    ? (panel.videoSubtitleList ?? []).map(({ trackName }) => trackName)
    : ['zh-hk', 'zh-cn', 'en', 'off'];
  // Leaves out the title as well, so no heading stands above an empty section.
  if (trackNames.length === 0) return [];
  return [
    title('SECTION_TITLE_VIDEO_SUBTITLE', t('videoSetting.sectionTitle.videoSubtitle')),
    ...trackNames.map(mapTextTrackToItem).map(
      ({ key, label }): VideoSettingRow => ({
        type: 'choice',
        section: 'subtitle',
        key,
        label,
        isTicked: key === chosen,
      }),
    ),
  ];
}

/**
 * Needs both a player and the debug toggle. Without an address the single row says that the ad is
 * blocked, and the footer is left out.
 */
function adAddressRows({ panel, showsAdAddress }: RowInputs): VideoSettingRow[] {
  if (!panel || !showsAdAddress) return [];
  const { adVastUrl } = panel;
  return [
    title('SECTION_TITLE_VIDEO_AD_VAST_URL_DEBUG', 'VAST ad tag URL'),
    {
      type: 'choice',
      section: 'vast',
      key: 'copy',
      label: adVastUrl ? 'Copy' : 'Blocked Ad',
      isTicked: false,
    },
    ...(adVastUrl ? [{ type: 'footer', key: 'vastFooter', text: adVastUrl } as const] : []),
  ];
}

/**
 * The same in both modes, since these switches have no value of a single player.
 */
const otherRows = ({ setting }: RowInputs): VideoSettingRow[] => [
  title('SECTION_TITLE_VIDEO_OTHERS', t('videoSetting.sectionTitle.videoOthers')),
  {
    type: 'switch',
    key: 'sticky',
    label: t('videoSetting.commonSetting.others.videoSticky'),
    value: setting.enableVideoSticky,
  },
  {
    type: 'switch',
    key: 'cache',
    label: t('videoSetting.commonSetting.others.videoCache'),
    value: setting.enableVideoTimeCache,
  },
];

/** Everything on the video settings screen, from top to bottom. */
export const getVideoSettingRows = (inputs: RowInputs): VideoSettingRow[] =>
  [qualityRows, autoplayRows, subtitleRows, adAddressRows, otherRows].flatMap((rowsOf) => rowsOf(inputs));
