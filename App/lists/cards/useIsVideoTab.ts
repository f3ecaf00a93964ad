import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';

/** Cards of the video tab name no channel and play every article as a video. */
export const useIsVideoTab = () => use(NavigationRouteContext)?.name === 'Video';
