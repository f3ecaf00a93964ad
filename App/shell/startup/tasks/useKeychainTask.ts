/*
 * Runs the token comparison as the keyChain task, which refreshToken waits for.
 */
import { useAppStore } from '../../store/hooks';
import { useTaskRunner } from '../taskManager';
import { compareLoginTokens } from './compareLoginTokens';

export function useKeychainTask() {
  const { dispatch, getState } = useAppStore();
  useTaskRunner('keyChain', () => compareLoginTokens(dispatch, getState));
}
