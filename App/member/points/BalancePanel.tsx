/*
 * Draws the balance panel of the points screen. The fetch and expiry fields arrive as props, while
 * the balance text comes from the store through shownBalanceSelector. During a fetch only the
 * loading text shows; afterwards the balance takes its place, with a notice below it if some
 * points have a known expiry date.
 */
import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';
import { useAppSelector } from '../../shell/store/hooks';
import { getFormattedDate } from '../../utilities/dateTime';
import { type MyMembershipPointState, shownBalanceSelector } from './myMembershipPointState';

type BalancePanelProps = Pick<
  MyMembershipPointState,
  'expiredDate' | 'expiredPoint' | 'fetching' | 'hasError'
>;

/** Which points are the next to expire, and when. */
function ExpiryNotice({
  expiredDate,
  expiredPoint,
}: Pick<BalancePanelProps, 'expiredDate' | 'expiredPoint'>) {
  const { style } = useAppDesign(createStyle);
  // The spaces belong to the search text: they keep an amount of 20 from matching inside a year
  // such as 2025.
  const amount = ` ${expiredPoint} `;
  const expiredDateText = getFormattedDate(expiredDate);
  // Cuts the translated sentence around the amount so that the number can have its own style. With
  // 50 points, 'Your 50 points expire' gives 'Your' and 'points expire', and ' 50 ' is drawn
  // between them. Should the amount occur twice, the later pieces are joined with it again and no
  // text is lost. A translation needs a space on both sides of the number; otherwise the whole
  // sentence is drawn first and the amount after it.
  const [before, ...after] = t('payPointExpiredDateMessage', { expiredDateText, expiredPoint }).split(amount);
  return (
    <View style={style.notice}>
      <View style={style.pointer} />
      <View style={style.noticeLabel}>
        <Text allowFontScaling={false} style={style.noticeText}>
          {before}
          <Text allowFontScaling={false} style={style.expiring}>
            {amount}
          </Text>
          {after.join(amount)}
        </Text>
      </View>
    </View>
  );
}

/**
 * A failed load drops the unit, since the text shown then need not be a number. The notice needs
 * more than zero points and a date that dayjs can read, so an empty expiredDate leaves it out.
 */
export function BalancePanel({ expiredDate, expiredPoint, fetching, hasError }: BalancePanelProps) {
  const { style } = useAppDesign(createStyle);
  const shownBalance = useAppSelector(shownBalanceSelector);
  return (
    <View style={style.panel}>
      <Text allowFontScaling={false} style={style.title}>
        {t('pointBalance')}
      </Text>
      {fetching ? (
        <Text allowFontScaling={false} style={style.loading}>
          {t('loading')}
        </Text>
      ) : (
        <>
          <Text adjustsFontSizeToFit allowFontScaling={false} numberOfLines={1} style={style.balance}>
            {shownBalance}
            {!hasError && (
              <Text allowFontScaling={false} style={style.unit}>
                {' '}
                {t('pointBalanceAmount')}
              </Text>
            )}
          </Text>
          {expiredPoint > 0 && dayjs(expiredDate).isValid() && (
            <ExpiryNotice expiredDate={expiredDate} expiredPoint={expiredPoint} />
          )}
        </>
      )}
    </View>
  );
}

/**
 * The last two hex digits are the opacity, 0x29 of 0xFF or about 16%, so the panel colour shows
 * through. Pointer and label share the value to look like one shape.
 */
const NOTICE_GROUND = '#FFFFFF29';

/**
 * The pointer is a view without content: its transparent side borders and coloured bottom border
 * form a triangle 12 wide and 6 high, pointing up at the balance. Loading text and balance share a
 * line height of 56, so that line keeps its height when one replaces the other.
 */
const createStyle = ({ cornerRadius, spacing, theme: { colors, colorScheme }, typography }: AppDesign) =>
  StyleSheet.create({
    panel: {
      alignItems: 'center',
      paddingHorizontal: spacing.m,
      paddingVertical: spacing.l,
      backgroundColor: colorScheme === 'dark' ? colors.background.L3 : colors.button.P1,
    },
    title: { ...typography.font.regular, ...typography.sizeAndSpacing.body.B2, color: colors.static.white },
    loading: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H1,
      marginTop: spacing.xs,
      lineHeight: 56,
      textAlign: 'center',
      color: colors.static.white,
    },
    balance: {
      ...typography.font.medium,
      marginTop: spacing.xs,
      fontSize: 44,
      lineHeight: 56,
      color: colors.static.white,
    },
    unit: { fontSize: typography.size.m },
    notice: { alignItems: 'center', marginTop: spacing.xs },
    pointer: {
      borderWidth: 6,
      borderTopWidth: 0,
      borderColor: 'transparent',
      borderBottomColor: NOTICE_GROUND,
    },
    noticeLabel: {
      paddingHorizontal: spacing.m,
      paddingVertical: spacing.xs,
      borderRadius: cornerRadius.l,
      backgroundColor: NOTICE_GROUND,
    },
    noticeText: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      textAlign: 'center',
      color: colors.static.white,
    },
    expiring: { ...typography.font.medium, fontSize: typography.size.m, color: '#FFEF6E' },
  });
