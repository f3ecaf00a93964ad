/*
 * Puts a title and a close button on the grid screen and passes the route's parameters straight to
 * `GridView`. What a press on a thumbnail does comes with those parameters, from the screen that
 * opened the grid.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import { HeaderLeft } from '../../design/header/HeaderLeft';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { GridView } from './GridView';

/** A story's pictures at a glance; the chosen one is shown in the story. */
export function PhotoStoryGrid() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'PhotoStoryGrid'>, 'PhotoStoryGrid'>>();

  useLayoutEffect(() => {
    navigation.setOptions({
      title: t('previewPhoto'),
      headerLeft: () => <HeaderLeft iconSource={Images.galleryCloseBtn} />,
    });
  }, [navigation]);
  // The grid lies over the story, so leaving it reports the photo view again. The empty dependency
  // list keeps this to one report on opening and one on closing.
  useEffect(() => {
    Tracker.trackScreenView(screenNames.GRID_VIEW);
    return () => Tracker.trackScreenView(screenNames.PHOTO_VIEW);
  }, []);

  return <GridView {...params} />;
}
