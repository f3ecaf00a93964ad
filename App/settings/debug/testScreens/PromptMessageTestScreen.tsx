/*
 * Lets a tester fill in a prompt message and show it in one of two styles. The four fields share
 * one state object keyed by their captions, and each button adds its own id and dismiss behaviour
 * to those texts. The message is built first and then handed to the prompt's handle for display.
 * Colours come from the light palette, so the screen looks the same in every theme.
 */
import { memo, useState } from 'react';
import { ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { getBuildConfig } from '../../../Config/buildConfig';
import { type AppDesign, lightColor, useAppDesign } from '../../../design/kit';
import { createPromptMessage } from '../../../engagement/promptMessages/createPromptMessage';
import type { PromptMessageData } from '../../../engagement/promptMessages/promptMessageData';
import { promptMessageHandle } from '../../../engagement/promptMessages/promptMessageHandle';
import { useAppDispatch } from '../../../shell/store/hooks';
import { setDataDebugDialog } from '../../debugState';
import { CommonButton } from './CommonButton';

const SAMPLE_MESSAGE =
  'Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua.';

/**
 * Each caption serves as label, placeholder, React key and key into texts. A new caption therefore
 * needs an entry of the same name in the initial state, or texts[caption] won't type-check.
 */
const FIELDS = ['Image URL', 'Message', 'Link', 'CTA'] as const;

export const PromptMessageTestScreen = memo(function PromptMessageTestScreen() {
  const { style } = useAppDesign(createStyle);
  const dispatch = useAppDispatch();
  // The initialiser function runs on the first render only, so build config isn't read again at
  // each keystroke. A missing config value becomes '', which keeps the inputs controlled from the
  // start.
  const [texts, setTexts] = useState(() => ({
    'Image URL': getBuildConfig('DEBUG_PROMPT_IMAGE_URL') ?? '',
    Message: SAMPLE_MESSAGE,
    Link: getBuildConfig('DEBUG_PROMPT_LINK') ?? '',
    CTA: '',
  }));

  // data is spread last, so a button's values win over the shared ones. The CTA text isn't among
  // the shared ones: the Important button passes it as linkButtonText, the Notice button leaves it
  // out.
  const present = (data: PromptMessageData) => {
    const item = createPromptMessage({
      contents: { zh_hk: texts.Message },
      imageUrl: texts['Image URL'],
      url: texts.Link,
      ...data,
    });
    // createPromptMessage can yield nothing, and then no prompt is shown.
    if (item) promptMessageHandle.show(item);
    dispatch(setDataDebugDialog(true));
    dispatch(setDataDebugDialog(false));
  };

  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={style.screen}>
      {FIELDS.map((caption) => (
        <View key={caption} style={style.field}>
          <Text style={style.caption}>{caption}</Text>
          <TextInput
            accessibilityLabel={caption}
            placeholder={caption}
            placeholderTextColor={lightColor.typographyAndIcon.S2}
            style={style.input}
            value={texts[caption]}
            onChangeText={(text) => setTexts({ ...texts, [caption]: text })}
          />
        </View>
      ))}
      <CommonButton
        title="Notice Style"
        titleStyle={style.caption}
        onPress={() => present({ autoDismiss: true, id: 'test-message-id-notice' })}
      />
      <CommonButton
        title="Important Style"
        titleStyle={style.caption}
        onPress={() =>
          present({ autoDismiss: false, id: 'test-message-id-important', linkButtonText: texts.CTA })
        }
      />
    </ScrollView>
  );
});

const createStyle = ({ spacing, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, padding: spacing.m, backgroundColor: lightColor.background.L0 },
    field: { marginBottom: spacing.m },
    caption: { ...typography.sizeAndSpacing.body.B3, color: lightColor.typographyAndIcon.P1 },
    input: {
      height: 40,
      borderBottomWidth: 1,
      borderBottomColor: lightColor.stroke.P1,
      color: lightColor.typographyAndIcon.P1,
    },
  });
