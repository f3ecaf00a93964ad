/*
 * Draws feed rows in a `FlashList` from plain React Native parts. `ControlPage` starts with the
 * rows kept in `localStorage`, replaces them with a fresh first page and saves that for the next
 * visit. Further pages are appended as the list nears its end, led by the `nextOffset` of the last
 * reply.
 */
import { FlashList } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { AppRegistry, Image, Pressable, Text, View } from 'react-native';
import { getBuildConfig } from '../../App/Config/buildConfig';

/**
 * What the benchmarks hold against the app: the same list component with a saved feed, and rows of
 * pictures, texts and buttons, without anything else. It shows how fast the machine is at the moment.
 */
interface Row {
  /**
   * Joined with the row's index in the list key, so an id that comes twice still gives two keys.
   */
  id: string | number;
  data: { title?: string; mainCategory?: string; mainImage?: { cdnUrl?: string } };
}

const FEED = `${getBuildConfig('ZELO_SITE_GATEWAY_API_BASE_URL')}/v2/rfeed`;
const SAVED = 'control-feed';
const buttons = ['讚好', '留言', '收藏', '分享'];

async function loadPage(offset: number | null) {
  // `null` asks for the first page without a query, whereas 0 would be sent as `offset=0`.
  const reply = await fetch(offset === null ? FEED : `${FEED}?offset=${offset}`);
  return (await reply.json()) as { items: Row[]; nextOffset: number | null };
}

function ControlPage() {
  const [rows, setRows] = useState<Row[]>(() => JSON.parse(localStorage.getItem(SAVED) ?? '[]'));
  // `null` while a page is loading as well as after the last one; `loadMore` does nothing in both
  // cases.
  const [next, setNext] = useState<number | null>(null);
  useEffect(() => {
    loadPage(null).then(({ items, nextOffset }) => {
      // Just the first page is saved, so the stored feed doesn't grow with scrolling.
      localStorage.setItem(SAVED, JSON.stringify(items));
      setRows(items);
      setNext(nextOffset);
    });
  }, []);
  const loadMore = () => {
    if (next === null) return;
    // Cleared before the request, so that another call during loading stops at the check above and
    // doesn't append the same page twice.
    setNext(null);
    loadPage(next).then(({ items, nextOffset }) => {
      setRows((loaded) => [...loaded, ...items]);
      setNext(nextOffset);
    });
  };
  // On a first visit nothing is drawn until the feed arrives.
  if (rows.length === 0) return null;
  return (
    <FlashList
      data={rows}
      renderItem={({ item }) => <ControlRow {...item.data} />}
      keyExtractor={({ id }, index) => `${id}_${index}`}
      drawDistance={358}
      onEndReached={loadMore}
      onEndReachedThreshold={3}
    />
  );
}

function ControlRow({ title, mainCategory, mainImage }: Row['data']) {
  return (
    <View testID="control-row" style={{ margin: 8, borderRadius: 10, backgroundColor: '#fff' }}>
      <Text style={{ padding: 12, fontSize: 14, lineHeight: 20 }}>{mainCategory}</Text>
      <Image source={{ uri: mainImage?.cdnUrl }} style={{ width: '100%', aspectRatio: 16 / 9 }} />
      <Text style={{ padding: 12, fontSize: 16, lineHeight: 24 }}>{title}</Text>
      <View style={{ flexDirection: 'row', justifyContent: 'space-around', height: 40 }}>
        {buttons.map((text) => (
          <Pressable key={text} accessibilityRole="button">
            <Text style={{ fontSize: 12 }}>{text}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

AppRegistry.registerComponent('control', () => ControlPage);
AppRegistry.runApplication('control', { rootTag: document.getElementById('root') });
