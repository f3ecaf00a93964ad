/*
 * Draws the transactions part of the points screen from the membership point state: a spinner, an
 * error with a retry, a prompt to bind a phone, a notice that there is nothing yet, or the rows
 * under a link to the full list. The cases are tested in that order and the first that holds is
 * drawn, so moving one changes what the reader sees. It reads the state but starts no request
 * itself; retrying and binding a phone are left to the two callbacks.
 */
import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ActivityIndicatorWithText } from '../../design/activityIndicator/ActivityIndicatorWithText';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ListNotice } from '../../design/widgets/ListNotice';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { useAppSelector } from '../../shell/store/hooks';
import { LinkRow } from './LinkRow';
import { myPointStateSelector } from './myMembershipPointState';
import { TransactionRow } from './TransactionRow';

/** What the rest of the screen takes. */
const OTHER_HEIGHT = 350;

interface TransactionsAreaProps {
  onBindPhone: () => void;
  onRetry: () => void;
}

/** The latest transactions, or what stands in their way. */
export function TransactionsArea({ onBindPhone, onRetry }: TransactionsAreaProps) {
  const navigation = useNavigation();
  const { style } = useAppDesign(createStyle);
  const { errorMessage, fetching, hasError, isPhoneBinded, transactions } =
    useAppSelector(myPointStateSelector);

  // Comes first because a new request keeps the former transactions and phone flag in the state;
  // without this check the old rows would stay on view during a reload. referralsRequest raises
  // the same flag, so the spinner also shows while a referral code is being sent.
  if (fetching) {
    return (
      <View style={style.centred}>
        <ActivityIndicatorWithText color={style.spinner.color} />
      </View>
    );
  }
  // Has to precede the phone check: a failure also sets isPhoneBinded to false, and a member with
  // a phone would be asked to bind one.
  if (hasError) {
    return (
      <View style={style.centred}>
        <ListNotice text={errorMessage || t('errorHappenRetry')} onRetry={onRetry} />
      </View>
    );
  }
  if (!isPhoneBinded) {
    return (
      <View style={style.prompt}>
        <Text allowFontScaling={false} style={style.text}>
          {t('bindPhoneEnablePoint')}
        </Text>
        <TouchableOpacity accessibilityRole="button" style={style.button} onPress={onBindPhone}>
          <Text allowFontScaling={false} style={style.buttonText}>
            {t('bindPhone')}
          </Text>
        </TouchableOpacity>
      </View>
    );
  }
  if (transactions.length === 0) {
    return (
      <View style={style.centred}>
        <Image source={Images.icoNoTransaction} style={style.picture} />
        <Text allowFontScaling={false} style={style.text}>
          {t('noPointTransaction')}
        </Text>
      </View>
    );
  }
  return (
    <>
      <LinkRow
        icon={Images.articleHistory}
        linkText={t('viewAllTransaction')}
        title={t('transactionRecord')}
        onPress={() => navigation.navigate('TransactionListScreen')}
      />
      {transactions.map((transaction) => (
        <TransactionRow key={transaction.id} item={transaction} />
      ))}
    </>
  );
}

/**
 * The centred notices fill what the rest of the screen leaves: on a screen 800 high they are at
 * least 800 - 350 = 450 high.
 */
const createStyle = ({ cornerRadius, screenSize, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    centred: {
      minHeight: screenSize.height - OTHER_HEIGHT,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.s,
    },
    spinner: { color: colors.typographyAndIcon.S1 },
    picture: { width: 64, height: 64 },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      textAlign: 'center',
      color: colors.typographyAndIcon.S1,
    },
    prompt: { gap: spacing.m, paddingHorizontal: spacing.m, paddingVertical: spacing.xl },
    button: {
      height: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: cornerRadius.m,
      backgroundColor: colors.button.P1,
    },
    buttonText: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B2,
      color: colors.static.white,
    },
  });
