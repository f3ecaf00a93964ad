/*
 * Reads the sign-on cookies of the configured sites and lists them by site, with masked values.
 * Nothing is read on opening: the list is empty until a button is pressed. Refreshing reads the
 * application sites and the root sites side by side, each with its own name patterns, and replaces
 * the list in one go. Clearing removes the cookies first and then refreshes, so the list shows
 * what is left.
 */
import { useState } from 'react';
import { SectionList, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { maskSecret } from '../../../../platform/maskSecret';
import { SSOConfigSelector } from '../../../Config/configSelectors';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import {
  clearCookieOnLogout,
  filterCookiesByKey,
  getAllCookieByDomain,
  getSSOConfig,
} from '../../../session/ssoCookies';
import { useAppSelector } from '../../../shell/store/hooks';

interface CookieSection {
  /**
   * Position in the list plus the site, so a site listed twice in one list still gets two keys.
   */
  key: string;
  site: string;
  data: { name: string; value: string }[];
}

/**
 * Reads all sites at once. The sections keep the order of the sites, whichever answers first, and
 * one failed read rejects the whole call.
 */
async function readCookies(sites: string[], patterns: string[]): Promise<CookieSection[]> {
  return Promise.all(
    sites.map(async (site, index) => {
      const cookies = await getAllCookieByDomain(site, false);
      // Yields names, not cookies; each is looked up again in the cookies of this site.
      const names = filterCookiesByKey(cookies, patterns);
      // Values are masked here, before they become component state, so rendering has only the
      // masked text. A site without a match still gets a section, with no rows.
      return {
        key: `${index} ${site}`,
        site,
        data: names.map((name) => ({ name, value: maskSecret(cookies[name].value) })),
      };
    }),
  );
}

/** The single-sign-on cookies of the service's sites. */
export function DebugCookieScreen() {
  const { style } = useAppDesign(createStyle);
  const sso = useAppSelector(SSOConfigSelector);
  const [sections, setSections] = useState<CookieSection[]>([]);

  // The list is set only after both reads succeed, application sites first, so it never shows half
  // a result.
  const refresh = async () => {
    const config = getSSOConfig(sso);
    const found = await Promise.all([
      readCookies(config.applicationCookieDomains, config.applicationCookieKeys),
      readCookies(config.rootCookieDomains, config.rootCookieKeys),
    ]);
    setSections(found.flat());
  };
  const clear = async () => {
    // Must finish before the refresh, or the list could still show cookies that are being removed.
    // If it fails, the refresh is skipped.
    await clearCookieOnLogout(sso, false);
    await refresh();
  };
  const buttons = [
    { text: ' Refresh Cookie', onPress: refresh },
    { text: ' Clear Cookie', onPress: clear },
  ];

  return (
    <View style={style.screen}>
      {buttons.map(({ text, onPress }) => (
        <TouchableOpacity
          key={text}
          accessibilityRole="button"
          style={style.button}
          // A store that can't be read or changed leaves the list as it was.
          onPress={() => onPress().catch(() => undefined)}
        >
          <Text style={style.buttonText}>{text}</Text>
        </TouchableOpacity>
      ))}
      <SectionList
        sections={sections}
        keyExtractor={({ name }, index) => `${index} ${name}`}
        ItemSeparatorComponent={() => (
          <View style={style.band}>
            <View style={style.line} />
          </View>
        )}
        renderSectionHeader={({ section }) =>
          section.site ? <Text style={style.site}>{section.site}</Text> : null
        }
        renderItem={({ item }) => <Text style={style.cookie}>{`${item.name}:${item.value}`}</Text>}
      />
    </View>
  );
}

/**
 * Screen and text use static colours and look the same in both schemes; the band between rows
 * picks its background by scheme.
 */
const createStyle = ({ stroke, theme: { colorScheme, colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.static.white },
    button: {
      marginTop: 10,
      marginHorizontal: 20,
      paddingVertical: 10,
      borderColor: colors.static.black,
      borderRadius: 10,
      borderWidth: stroke.s,
    },
    buttonText: { fontSize: typography.size.m, textAlign: 'center', color: colors.static.black },
    band: { paddingHorizontal: 16, backgroundColor: colors.background[colorScheme === 'dark' ? 'L3' : 'L1'] },
    line: { height: 1, backgroundColor: colors.stroke.S1 },
    site: { marginTop: 16, marginLeft: 10, fontWeight: '700', color: colors.static.black },
    cookie: { marginLeft: 10, paddingVertical: 6, fontWeight: '300', color: colors.static.black },
  });
