import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { HeaderTextButton } from '../../design/header/HeaderTextButton';
import { t } from '../../localisation/i18n';
import type { RowSelection } from './useRowSelection';

/** The header's way into the edit mode and out of it, while there is something to edit. */
export function useEditButton(
  { isEditing, setIsEditing }: Pick<RowSelection, 'isEditing' | 'setIsEditing'>,
  hasRows: boolean,
  testPropsId?: string,
): void {
  const navigation = useNavigation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the setter does the same in every render
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () =>
        hasRows && (
          <HeaderTextButton
            testPropsId={testPropsId}
            text={t(isEditing ? 'cancel' : 'edit')}
            handlePressed={() => setIsEditing(!isEditing)}
          />
        ),
    });
    return () => navigation.setOptions({ headerRight: undefined });
  }, [navigation, hasRows, isEditing, testPropsId]);
}
