import { showAlert } from '../alert';

/** Stands in for an outside sign-in: resolves to false when the reader cancels, and fails when asked to. */
export function askForSignIn(provider: string): Promise<boolean> {
  return new Promise((resolve, reject) => {
    showAlert(`以 ${provider} 登入`, '這是示範登入，請選擇結果。', [
      { text: '失敗', onPress: () => reject(new Error(`${provider} sign-in failed`)) },
      { text: '取消', onPress: () => resolve(false) },
      { text: '成功', onPress: () => resolve(true) },
    ]);
  });
}
