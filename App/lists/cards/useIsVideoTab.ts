import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';

/** Cards of the video tab name no channel and play every article as a video. */
export const useIsVideoTab = () => useContext(NavigationRouteContext)?.name === 'Video';
