/*
 * Shows the comment service's two tokens and the user's id there, each in a one-line copy box
 * under its caption. Tokens are masked before they reach the boxes, so both the display and a copy
 * hold the masked text.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { maskSecret } from '../../../../platform/maskSecret';
import { getCommentUserId, ZELO_COMMENT } from '../../../comments/commentIdentity';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { ToastrBar } from '../../../design/toast/ToastrBar';
import { userIdSelector } from '../../../session/sessionSelectors';
import { commentAccessTokenSelector, commentTokenSelector } from '../../../session/tokens/tokenSelectors';
import { useAppSelector } from '../../../shell/store/hooks';
import { CopyBox, CopyRemark } from './CopyBox';

export function DebugCommentTokenScreen() {
  const { style } = useAppDesign(createStyle);
  // Gives getCommentUserId a string even when the session has no user id.
  const userId = useAppSelector(userIdSelector) ?? '';
  // Two selectors are called inside this list, so its entries can't be made conditional. The
  // captions double as React keys and must stay distinct. "User Token" is the comment token,
  // "Comment Token" the comment access token.
  const values = [
    ['User Token', maskSecret(useAppSelector(commentTokenSelector))],
    ['User Id', getCommentUserId(ZELO_COMMENT, userId)],
    ['Comment Token', maskSecret(useAppSelector(commentAccessTokenSelector))],
  ];
  return (
    <View style={style.screen}>
      <ScrollView>
        {values.map(([caption, value]) => (
          <View key={caption}>
            <Text style={style.caption}>{caption}</Text>
            <CopyBox isShort style={style.box} value={value} />
          </View>
        ))}
        <CopyRemark />
      </ScrollView>
      <ToastrBar />
    </View>
  );
}

const createStyle = ({ sizing, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    caption: {
      ...typography.sizeAndSpacing.body.B3,
      padding: spacing.xs,
      color: colors.typographyAndIcon.P1,
    },
    box: { height: sizing.xl },
  });
