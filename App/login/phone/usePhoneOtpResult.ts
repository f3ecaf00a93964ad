import { useEffect, useEffectEvent, useRef } from 'react';
import { phoneOtpSelector } from '../../session/sessionSelectors';
import type { OtpState } from '../../session/sessionState';
import { useAppSelector } from '../../shell/store/hooks';

export const isForNumber = (otp: OtpState['phone'], authId: string): boolean =>
  otp.authId === undefined || otp.authId === authId;

/**
 * Hears each step of a phone code's request and verification while the screen is open, also a refusal that
 * equals the one before. What an earlier visit left behind doesn't count, nor what comes for another number.
 */
export function usePhoneOtpResult(authId: string, onResult: (otp: OtpState['phone']) => void): void {
  const otp = useAppSelector(phoneOtpSelector);
  const heard = useRef(otp);
  const hear = useEffectEvent((result: OtpState['phone']) => {
    if (isForNumber(result, authId)) onResult(result);
  });
  useEffect(() => {
    if (heard.current === otp) return;
    heard.current = otp;
    hear(otp);
  }, [otp]);
}
