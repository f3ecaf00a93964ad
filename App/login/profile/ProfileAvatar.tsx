/*
 * Shows the member's avatar from the store as a round button and sends a newly picked image to the
 * server. The picked image is not shown directly; the picture changes when the stored avatar does.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { FastImage } from '../../design/widgets/FastImage';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { useUpdateAvatarMutation } from '../../session/membershipApi';
import { profileAvatarSelector } from '../../session/sessionSelectors';
import { getUrlWithProtocol } from '../../shell/deepLink/webLink';
import { useAppSelector } from '../../shell/store/hooks';
import { selectAvatar } from './selectAvatar';

/** The member's picture; a tap replaces it. */
export function ProfileAvatar() {
  const { style } = useAppDesign(createStyle);
  const avatar = useAppSelector(profileAvatarSelector);
  const [updateAvatar] = useUpdateAvatarMutation();

  const change = () =>
    selectAvatar({
      requester: 'ProfileAvatar',
      required: true,
      // Without image data there is nothing to send, so the present avatar stays as it is.
      callback: (image) => {
        if (image?.data) updateAvatar({ avatarData: image });
      },
    });

  // With no avatar stored the `uri` is undefined and the default picture stands in; a stored
  // address first goes through getUrlWithProtocol.
  return (
    <View style={style.header}>
      <TouchableOpacity
        {...testProps(accessibilityLabels.PROFILE.AVATAR)}
        {...spokenText(t('changeAvatar'))}
        accessibilityRole="imagebutton"
        onPress={change}
      >
        <FastImage
          defaultSource={Images.dummyAvatarEdit}
          source={{ uri: avatar ? getUrlWithProtocol(avatar) : undefined }}
          style={style.picture}
        />
      </TouchableOpacity>
    </View>
  );
}

/**
 * The radius of 51 is half of the 102 sides, which makes the picture a circle.
 */
const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    header: { height: 142, alignItems: 'center', justifyContent: 'center' },
    picture: { width: 102, height: 102, borderRadius: 51, backgroundColor: colors.background.L6 },
  });
