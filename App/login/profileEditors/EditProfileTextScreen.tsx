/*
 * Edits a name or birth date as local text and saves it through the function given in the route
 * params. The save button sits in the header, outside this component, so the screen writes its
 * state and a `handleSave` function into its own params, from which the header options read them.
 * Pressing the button runs `save`, which waits for the answer and goes back only on success. The
 * stored value is read for the starting text alone; later changes to the profile don't touch what
 * is being typed.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import {
  Image,
  Keyboard,
  KeyboardAvoidingView,
  ScrollView,
  StyleSheet,
  Text,
  TextInput,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { ClearButton } from '../../design/widgets/FieldButton';
import { Images } from '../../Images/images';
import { profileSelector, updatingSelector } from '../../session/sessionSelectors';
import { useAppSelector } from '../../shell/store/hooks';
import { rowGround } from '../profile/RowSeparator';
import type { EditProfileTextParams } from '../routeParams';

const { CLEAR, INPUT, SCREEN } = accessibilityLabels.EDIT_PROFILE;

/** Edits one text of the profile. */
export function EditProfileTextScreen({ route }: { route: { params: EditProfileTextParams } }) {
  const { appendSeparator, dataFieldFormatter, profileKey, ...params } = route.params;
  const { style, theme } = useAppDesign(createStyle);
  const navigation = useNavigation<NativeStackNavigationProp<{ EditProfileText: EditProfileTextParams }>>();
  const { bottom } = useSafeAreaInsets();
  // A missing profile or field counts as empty text.
  const stored = useAppSelector(profileSelector)?.[profileKey] ?? '';
  // Runs on the first render only. A formatter's result is used even if it is an empty string; the
  // stored value stands in when there is no formatter.
  const [text, setText] = useState(() => dataFieldFormatter?.(stored) ?? stored);
  const [isSaving, setIsSaving] = useState(false);
  // Either flag blocks a second save and shows the header button as loading.
  const isUpdating = useAppSelector(updatingSelector) || isSaving;
  const isEmpty = text === '';

  const edit = (newText: string) => {
    // Lets the separator logic tell deleting from typing: '1990/0' to '1990/' goes from 6
    // characters to 5 and is 'backward'. Equal length counts as 'forward'.
    const direction = newText.length < text.length ? 'backward' : 'forward';
    // Without `appendSeparator` the text is kept as typed. The clear button sets the empty text
    // directly and skips this step.
    setText(appendSeparator?.(newText, direction, '/') ?? newText);
  };

  // An effect event sees the values of the latest render, so it sends the current `text` although
  // the effect below doesn't run again for each keystroke.
  const save = useEffectEvent(async () => {
    // A link can open the screen without a field to save.
    if (isUpdating || !params.onPressSave) return;
    Keyboard.dismiss();
    setIsSaving(true);
    // The text stays in place while waiting, so a `false` answer leaves it ready for another try.
    const isStored = await params.onPressSave(text);
    setIsSaving(false);
    // The reader may have gone back already.
    if (isStored && navigation.isFocused()) navigation.goBack();
  });
  // A layout effect, so the params are handed over before the screen is painted. Setting them
  // renders the screen again, but `route.params` is not a dependency, so this doesn't loop. Going
  // from '1990' to '1990/05' changes neither flag and sets nothing.
  useLayoutEffect(() => {
    navigation.setParams({
      displayNameIsEmpty: isEmpty,
      // `void` drops the promise, as the header expects nothing back.
      handleSave: () => void save(),
      isHeaderButtonDisabled: isEmpty,
      isUpdating,
    });
  }, [isEmpty, isUpdating, navigation]);

  return (
    <KeyboardAvoidingView behavior="padding" style={style.screen}>
      <ScrollView
        {...testProps(SCREEN)}
        accessible={false}
        contentContainerStyle={{ paddingBottom: bottom }}
        keyboardShouldPersistTaps="handled"
      >
        <View style={style.row}>
          {params.prefix && <Text style={style.prefix}>{params.prefix}</Text>}
          <TextInput
            {...testProps(`${INPUT}-${profileKey}`)}
            autoCorrect={false}
            autoFocus
            keyboardType={params.keyboardType ?? 'default'}
            maxLength={params.maxLength}
            placeholder={params.placeholder}
            placeholderTextColor={theme.colors.typographyAndIcon.S2}
            style={[style.input, params.inputStyle]}
            underlineColorAndroid="transparent"
            value={text}
            onChangeText={edit}
          />
          {params.shouldShowClearBtn && !isEmpty && (
            <ClearButton hitSlop={16} onPress={() => setText('')}>
              <Image {...testProps(`${CLEAR}-${profileKey}`)} source={Images.clear} style={style.clear} />
            </ClearButton>
          )}
        </View>
        {params.description && <Text style={style.description}>{params.description}</Text>}
      </ScrollView>
      <ToastrBar />
    </KeyboardAvoidingView>
  );
}

const createStyle = (design: AppDesign) => {
  const {
    spacing,
    stroke,
    theme: { colors },
    typography,
  } = design;
  // Shared by the prefix and the input, so that both have the same font and size on one line.
  const text = { ...typography.font.regular, ...typography.sizeAndSpacing.body.B2 };
  return StyleSheet.create({
    screen: { flex: 1, paddingTop: stroke.s, backgroundColor: colors.background.L0 },
    row: {
      ...rowGround(design),
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.m,
    },
    prefix: { ...text, color: colors.typographyAndIcon.S1 },
    input: { ...text, flex: 1, minHeight: 56, padding: 0, color: colors.typographyAndIcon.P1 },
    clear: { width: 16, height: 16 },
    description: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      paddingHorizontal: spacing.m,
      paddingTop: spacing.xs,
      color: colors.typographyAndIcon.S1,
    },
  });
};
