import { Alert, type AlertButton as NativeAlertButton } from 'react-native';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

interface AlertOptions {
  /** Whether a press beside the dialog or the back key closes it. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

/** Opens the system's alert dialog. */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
): void {
  Alert.alert(title, message, buttons as NativeAlertButton[] | undefined, options);
}
