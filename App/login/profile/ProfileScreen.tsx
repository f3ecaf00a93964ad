/*
 * Lists the member's profile in sections, with the avatar above and a toast bar over the screen's
 * end. The rows are drawn from the profile in the store, and the request made on opening is not
 * read here directly. What is already stored can therefore show at once, and the rows follow when
 * the store changes.
 */
import type { StaticScreenProps } from '@react-navigation/native';
import { useEffect } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { additionalProfileSelector } from '../../Config/configSelectors';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { useTakesTaps } from '../../design/widgets/useTakesTaps';
import { useLazyGetProfileQuery } from '../../session/membershipApi';
import { profileSelector } from '../../session/sessionSelectors';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppSelector } from '../../shell/store/hooks';
import { ProfileAvatar } from './ProfileAvatar';
import { ProfileRow } from './ProfileRow';
import { getProfileSections } from './profileSections';
import { RowSeparator } from './RowSeparator';

/** The member's own data. Each row opens the editor of one field, and every change is stored at once. */
export function ProfileScreen({ route }: StaticScreenProps<RouteParams['Profile']>) {
  const { style } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  const profile = useAppSelector(profileSelector);
  const hasAdditionalProfile = useAppSelector(additionalProfileSelector);
  const [getProfile] = useLazyGetProfileQuery();
  // Holds back touches on the content for a while, so that a tap meant for the screen before does
  // not open a row here.
  const takesTaps = useTakesTaps();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the screen opens
  useEffect(() => {
    // A caller can set `isSkipRequestProfile` to do without the request, and the screen then shows
    // what the store holds.
    if (!route.params?.isSkipRequestProfile) getProfile();
  }, []);

  // Until there is a profile the rows draw nothing, though the avatar and the section gaps are
  // there. The bottom inset is padding inside the list, so the last row can scroll clear of the
  // system bar while the list itself fills the screen.
  return (
    <View style={style.screen}>
      <SectionList
        {...testProps(accessibilityLabels.PROFILE.SCREEN)}
        accessible={false}
        // On the list itself it would hold back scrolling too.
        contentContainerStyle={{ paddingBottom: bottom, pointerEvents: takesTaps ? 'auto' : 'none' }}
        keyExtractor={(field) => field}
        sections={getProfileSections(profile, hasAdditionalProfile)}
        stickySectionHeadersEnabled={false}
        ItemSeparatorComponent={RowSeparator}
        ListFooterComponent={<View style={style.footer} />}
        ListHeaderComponent={<ProfileAvatar />}
        renderItem={({ item }) => (profile ? <ProfileRow field={item} profile={profile} /> : null)}
        renderSectionHeader={({ section }) =>
          section.key === 'section1' ? null : <View style={style.sectionGap} />
        }
      />
      <ToastrBar />
    </View>
  );
}

/**
 * `sectionGap` stands above each section but the first, which follows the avatar directly; the
 * screen's own colour shows through it and parts the groups.
 */
const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    sectionGap: { height: 16 },
    footer: { height: 42 },
  });
