import { createContext, type PropsWithChildren, useCallback, useContext, useState } from 'react';
import { ActionSheet } from './ActionSheet';
import type { ActionSheetCallback, ActionSheetOptions, ShowActionSheet } from './actionSheetTypes';

interface ShownSheet {
  /** Tells a sheet from the one that its choice leads to. */
  key: number;
  options: ActionSheetOptions;
  callback: ActionSheetCallback;
}

const ActionSheetContext = createContext<ShowActionSheet>(() => undefined);

/** Shows one sheet at a time over everything; a request while another sheet is open is dropped. */
export function ActionSheetProvider({ children }: PropsWithChildren) {
  const [sheet, setSheet] = useState<ShownSheet>();
  const showActionSheet = useCallback<ShowActionSheet>((options, callback) => {
    setSheet((shown) => shown ?? { key: Date.now(), options, callback });
  }, []);

  return (
    <ActionSheetContext value={showActionSheet}>
      {children}
      {sheet && (
        <ActionSheet
          key={sheet.key}
          {...sheet.options}
          onClosed={(index) => {
            setSheet(undefined);
            sheet.callback(index);
          }}
        />
      )}
    </ActionSheetContext>
  );
}

export const useActionSheet = () => useContext(ActionSheetContext);
