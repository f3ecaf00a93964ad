/*
 * Sets a back button and the channel's icon with its title side by side at the left of a header. A
 * press on the channel opens its detail page unless the parent supplies a handler of its own. It
 * reads navigation and route from hooks, so it has to be rendered inside a navigator's screen.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { HeaderLeft } from '../../design/header/HeaderLeft';
import { navigateChannelDetail } from '../../home/channelNavigation';
import { convertChannelRouteParams } from '../../home/shortcut/channelParams';
import { Images } from '../../Images/images';
import type { ListInfo } from '../listTypes';
import { ChannelIconWithTitle } from './ChannelIconWithTitle';

/**
 * Taking the style types from the component itself keeps these props in step with what
 * ChannelIconWithTitle accepts.
 */
type TitleProps = ComponentProps<typeof ChannelIconWithTitle>;

interface ChannelHeaderProps {
  listInfo?: ListInfo | null;
  /** The zone that shows the channel as one of its own. */
  zoneListInfo?: ListInfo | null;
  showBackButton?: boolean;
  backButtonImageSource?: ImageSourcePropType;
  backButtonTintColor?: string;
  onPressBackButton?: () => void;
  /**
   * Replaces the navigation to the channel entirely, so onNavigateToDetailCallback is not called
   * when this is given.
   */
  onPressChannelIconTitle?: () => void;
  onNavigateToDetailCallback?: () => void;
  channelIconContainerStyle?: TitleProps['iconContainerStyle'];
  channelIconSizeStyle?: TitleProps['iconSizeStyle'];
  channelTextStyle?: TitleProps['styles'];
}

/** The left side of a header: the way back and the way to the channel. */
export function ChannelHeader({
  listInfo,
  zoneListInfo,
  showBackButton = true,
  backButtonImageSource = Images.icoBack,
  backButtonTintColor,
  onPressBackButton,
  onPressChannelIconTitle,
  onNavigateToDetailCallback,
  channelIconContainerStyle,
  channelIconSizeStyle,
  channelTextStyle,
}: ChannelHeaderProps) {
  const navigation = useNavigation();
  const route = useRoute();

  const openChannel = () => {
    // The params are converted at the press, from the listInfo and zoneListInfo of the latest
    // render. The callback follows once navigateChannelDetail has returned, without waiting for
    // the new screen to appear.
    navigateChannelDetail(navigation, route, convertChannelRouteParams(listInfo, zoneListInfo));
    onNavigateToDetailCallback?.();
  };

  return (
    <View style={style.row}>
      {showBackButton && (
        <HeaderLeft
          iconSource={backButtonImageSource}
          onPress={onPressBackButton}
          tintColor={backButtonTintColor}
        />
      )}
      <ChannelIconWithTitle
        listInfo={listInfo}
        onPress={onPressChannelIconTitle ?? openChannel}
        iconContainerStyle={channelIconContainerStyle}
        iconSizeStyle={channelIconSizeStyle}
        styles={channelTextStyle}
      />
    </View>
  );
}

const style = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
});
