/*
 * Runs the settings screen against a real store and navigator, once as a page and once as a panel.
 * The page must write the reader's choices to the store; the panel must steer the player and tell
 * its owner while the stored settings stay equal.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { NativeModules } from 'react-native';
import { Tracker } from '../../analytics/Tracker';
import { renderShell } from '../../shell/root/shellTestSupport';
import type { VideoPanelParams } from '../routeParams';
import { toggleAutoPlayInList } from '../videoSettingState';
import { VideoSetting } from './VideoSetting';

const Stack = createNativeStackNavigator();

/**
 * The screen reads its mode from the route and changes its own params, so it needs a navigator
 * around it.
 */
const open = (params: object, prepare?: Parameters<typeof renderShell>[1]) =>
  renderShell(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="VideoSetting" component={VideoSetting} initialParams={params} />
      </Stack.Navigator>
    </NavigationContainer>,
    prepare,
  );
/**
 * The async act lets the updates that follow a press finish before the next line looks at the
 * screen.
 */
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

it('stores what the reader chooses on the page', async () => {
  const track = jest.spyOn(Tracker, 'trackEvent');
  const { store } = await open({ mode: 'page' }, ({ dispatch }) => {
    dispatch(toggleAutoPlayInList(false));
  });
  // Reads the store at each call, so it gives the state after the latest press.
  const setting = () => store.getState().videoSetting;
  // The switch for lists belongs to a chosen autoplay row other than "off", so it is absent at
  // first.
  expect(screen.queryByText('於ZeloTV列表自動播放')).toBeNull();

  await press('只限於使用Wi-Fi時開啟');
  // The value is 'listing_off' because the click is tracked with the setting from before the
  // dispatch.
  expect(track).toHaveBeenLastCalledWith('video_setting', 'click', {
    button: 'autoplay_wifi',
    source: 'setting',
    value: 'listing_off',
  });
  expect(screen.getByText('於ZeloTV列表自動播放')).toBeTruthy();
  await press('數據節省模式');
  await press('English');
  expect(setting()).toMatchObject({
    enableAutoPlay: true,
    enableCellular: false,
    enableAutoPlayInList: true,
    videoQuality: 'low',
    videoSubtitle: 'en',
  });
});

it('changes only the playing video in the panel', async () => {
  const panel: VideoPanelParams = {
    mode: 'panel',
    currentQuality: 'auto',
    currentSubtitle: 'tc',
    videoQualityList: [{ id: 'a' }, { id: 'b' }, { id: 'c' }],
    videoSubtitleList: [
      { id: 1, trackName: 'zh-hk' },
      { id: 2, trackName: 'en' },
    ],
    isFromListing: true,
    adVastUrl: '',
    onSelectVideoQuality: jest.fn(),
    onSelectVideoSubtitle: jest.fn(),
    onVideoSettingOpen: jest.fn(),
    onVideoSettingClose: jest.fn(),
  };
  const { store } = await open(panel);
  const before = store.getState().videoSetting;
  expect(panel.onVideoSettingOpen).toHaveBeenCalledTimes(1);
  // The panel offers only the tracks it was given, and none of them is in simplified Chinese.
  expect(screen.queryByText('简体中文')).toBeNull();

  await press('較高畫質');
  await press('English');
  const { changeTextTrack, changeVideoTrack } = NativeModules.RNZeloVideoViewManager;
  // 'high' leads to the last of the three tracks.
  expect(changeVideoTrack).toHaveBeenCalledWith('c');
  expect(changeTextTrack).toHaveBeenCalledWith(2);
  expect(panel.onSelectVideoQuality).toHaveBeenCalledWith('high');
  expect(store.getState().videoSetting).toEqual(before);
  // Closing is told on blur, and the screen still has the focus.
  expect(panel.onVideoSettingClose).not.toHaveBeenCalled();
});
