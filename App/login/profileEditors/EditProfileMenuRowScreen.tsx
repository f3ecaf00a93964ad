/*
 * Shows the answers to one profile question and stores the one chosen. A tap runs `save`, which
 * sends the value under the service's field name; the screen itself closes only when the value in
 * the store differs from the one it opened with. A refused save that leaves the stored value alone
 * therefore leaves the screen open for another try.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { profileSelector, updatingSelector } from '../../session/sessionSelectors';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { rowGround } from '../profile/RowSeparator';
import { saveProfile } from '../profile/saveProfile';
import type { EditProfileMenuRowParams } from '../routeParams';
import { SelectionSectionList } from './SelectionSectionList';

/** Lets the member choose one of the answers to a question of the profile. */
export function EditProfileMenuRowScreen({ route }: { route: { params: EditProfileMenuRowParams } }) {
  // A link can open the screen without a question.
  const { dataKey, dataSource = [], profileKey } = route.params;
  const { style } = useAppDesign(createStyle);
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const dispatch = useAppDispatch();
  const storedValue = useAppSelector(profileSelector)?.[profileKey];
  // Kept from the first render and never set again, as the mark to compare with.
  const [valueAtOpening] = useState(storedValue);
  // Covers the whole wait for `saveProfile`, next to the store's own flag.
  const [isSaving, setIsSaving] = useState(false);
  const isUpdating = useAppSelector(updatingSelector) || isSaving;

  const save = async ({ value }: { value?: typeof storedValue }) => {
    setIsSaving(true);
    // `dataKey` is the service's name and `profileKey` the app's, such as 'marital_status' and
    // 'maritalStatus'.
    await dispatch(saveProfile({ [dataKey]: value }));
    setIsSaving(false);
  };
  useEffect(() => {
    // A change that arrives behind another screen waits: `isFocused` is a dependency, so the check
    // runs again on return.
    if (isFocused && storedValue !== valueAtOpening) navigation.goBack();
  }, [isFocused, navigation, storedValue, valueAtOpening]);

  return (
    <View style={style.screen}>
      <SelectionSectionList
        initialValue={storedValue}
        isUpdating={isUpdating}
        overrideContainerStyle={style.row}
        sections={dataSource}
        onItemSelected={save}
      />
      <ToastrBar />
    </View>
  );
}

const createStyle = (design: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, paddingTop: design.stroke.s, backgroundColor: design.theme.colors.background.L0 },
    row: rowGround(design),
  });
