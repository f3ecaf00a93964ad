/*
 * Draws one transaction, with icon, description and time on the left and amount and kind on the
 * right. Its direction picks the icon, sign and label from a table, and the sign then goes with
 * the amount into a translated text. A direction that the table lacks still gives a row, without
 * icon, sign or label.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { utcToLocalDateTime } from '../../utilities/dateTime';
import { convertNumberWithCommas } from '../../utilities/numberText';
import { type PointTransaction, TransactionDirection } from './pointTransaction';

interface DirectionLook {
  icon: ImageSourcePropType;
  sign: string;
  /**
   * A translation key, not the text itself: the table is built when the module loads, while t runs
   * on each render.
   */
  labelKey: string;
}

/**
 * Partial makes a lookup possibly undefined for the type checker, so users of the table must allow
 * for unknown directions. A cancelled entry has an empty sign and so shows its amount with neither
 * plus nor minus.
 */
const DIRECTIONS: Partial<Record<string, DirectionLook>> = {
  [TransactionDirection.TransactionIn]: {
    icon: Images.icoTransactionInV2,
    sign: '+',
    labelKey: 'pointTransactionIn',
  },
  [TransactionDirection.TransactionOut]: {
    icon: Images.icoTransactionOutV2,
    sign: '-',
    labelKey: 'pointTransactionOut',
  },
  [TransactionDirection.TransactionFreezingOut]: {
    icon: Images.icoTransactionFreezeV2,
    sign: '-',
    labelKey: 'pointTransactionFreezingOut',
  },
  [TransactionDirection.TransactionCancelledOut]: {
    icon: Images.icoTransactionCancelV2,
    sign: '',
    labelKey: 'pointTransactionCancelOut',
  },
};

/**
 * A missing amount becomes NaN and gives empty text; Math.floor(null) alone would give 0 and show
 * as a real amount. Fractions are rounded down, so 1580.9 with '+' passes the number 1580 and the
 * sign '+' to the translation. The trim removes a space at either end that an empty sign may
 * leave.
 */
function getAmountText(amount: number | null, directionSymbol = ''): string {
  const points = Math.floor(amount ?? Number.NaN);
  if (!Number.isFinite(points)) return '';
  return t('transactionAmount', { amountDisplay: convertNumberWithCommas(points), directionSymbol }).trim();
}

/** What was earned or spent, when and how. */
export function TransactionRow({ item }: { item: PointTransaction }) {
  const { style } = useAppDesign(createStyle);
  const look = DIRECTIONS[item.direction];
  // The time is left out only for undefined, so a timestamp of 0 would still be shown. Earned and
  // cancelled amounts have colours of their own; for other directions the conditions give false,
  // which React Native ignores in a style list, and the main colour stays.
  return (
    <View style={style.row}>
      <Image source={look?.icon} style={style.icon} />
      <View style={style.what}>
        <Text allowFontScaling={false} numberOfLines={2} style={style.main}>
          {item.description}
        </Text>
        {item.createdAtTs !== undefined && (
          <Text allowFontScaling={false} style={style.detail}>
            {utcToLocalDateTime(item.createdAtTs, t('listingDateFormatWithHour'))}
          </Text>
        )}
      </View>
      <View style={style.howMuch}>
        <Text
          allowFontScaling={false}
          style={[
            style.main,
            style.amount,
            item.direction === TransactionDirection.TransactionIn && style.earned,
            item.direction === TransactionDirection.TransactionCancelledOut && style.cancelled,
          ]}
        >
          {getAmountText(item.amount, look?.sign)}
        </Text>
        {look && (
          <Text allowFontScaling={false} style={[style.detail, style.direction]}>
            {t(look.labelKey)}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * The amount column is held to 45% of the row, so a long amount or label wraps and leaves room for
 * the description, which takes the rest and is cut after two lines.
 */
const createStyle = ({ sizing, spacing, stroke, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.s,
      paddingHorizontal: spacing.m,
      paddingVertical: spacing.s,
      borderBottomWidth: stroke.s,
      borderBottomColor: colors.stroke.S1,
      backgroundColor: colors.background.L2,
    },
    icon: { width: sizing.l, height: sizing.l },
    what: { flex: 1, gap: 2 },
    howMuch: { maxWidth: '45%', gap: 2 },
    main: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      color: colors.typographyAndIcon.P1,
    },
    amount: { ...typography.font.medium, textAlign: 'right' },
    earned: { color: colors.typographyAndIcon.F1 },
    cancelled: { color: colors.typographyAndIcon.S1 },
    detail: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      color: colors.typographyAndIcon.S1,
    },
    direction: { textAlign: 'right' },
  });
