/*
 * Lists the HTTP requests held by the platform's request recorder and lets the user filter, pause,
 * clear and export them. The recorder owns the data: the screen copies its list on each change it
 * announces, and the buttons act on the recorder, not on the copy. Filter, pause state and the
 * open row live here and are lost when the screen closes. At most one row is open at a time, since
 * a single id records it.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, Text, TextInput, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  clearRecordedRequests,
  getRecordedRequests,
  onRecordedRequestsChange,
  setRequestRecorderPaused,
} from '../../../../platform/requestRecorder';
import { shareFile } from '../../../../platform/share';
import { getAppVersion } from '../../../Config/deviceIdentity';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { createHttpArchive } from './httpArchive';
import { RequestRow } from './RequestRow';

/** A request changes in place while its reply comes in, so each change is a new list. */
function useRecordedRequests() {
  // The copy gives React a new array reference. Setting the recorder's own array again would count
  // as no change and skip the render.
  const [requests, setRequests] = useState(() => [...getRecordedRequests()]);
  // What the subscription call returns becomes the effect's cleanup, so the arrow must keep
  // returning it.
  useEffect(() => onRecordedRequestsChange(() => setRequests([...getRecordedRequests()])), []);
  return requests;
}

/**
 * Takes the list afresh from the recorder at the press, so the export holds all recorded requests,
 * including those the filter hides. A rejected share is dropped without a message.
 */
const exportRequests = () =>
  shareFile({
    name: 'zelo-requests.har',
    type: 'application/json',
    text: JSON.stringify(createHttpArchive(getRecordedRequests(), getAppVersion())),
  }).catch(() => undefined);

/** The app's HTTP requests since its start. */
export function ApiLogger() {
  const { style, theme } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  const requests = useRecordedRequests();
  const [filter, setFilter] = useState('');
  const [isPaused, setIsPaused] = useState(false);
  const [openId, setOpenId] = useState<number>();

  useEffect(() => {
    setRequestRecorderPaused(isPaused);
  }, [isPaused]);
  // Runs its cleanup at unmount only. Without it, leaving while paused would keep the recorder
  // paused with no screen to show it.
  useEffect(() => () => setRequestRecorderPaused(false), []);

  // Matched against method, status and URL joined by spaces, in lower case: " POST 500" becomes
  // "post 500" and finds a failed POST. An empty filter is part of every string and so keeps all
  // rows.
  const wanted = filter.trim().toLowerCase();
  const buttons = [
    { text: isPaused ? 'Resume' : 'Pause', onPress: () => setIsPaused(!isPaused) },
    { text: 'Clear', onPress: clearRecordedRequests },
    { text: 'Export', onPress: exportRequests },
  ];

  return (
    <View style={style.screen}>
      <View style={style.head}>
        <TextInput
          accessibilityLabel="Filter"
          autoCapitalize="none"
          autoCorrect={false}
          placeholder="Filter"
          placeholderTextColor={theme.colors.typographyAndIcon.S2}
          style={style.filter}
          value={filter}
          onChangeText={setFilter}
        />
        {buttons.map(({ text, onPress }) => (
          <TouchableOpacity key={text} accessibilityRole="button" hitSlop={8} onPress={onPress}>
            <Text style={style.button}>{text}</Text>
          </TouchableOpacity>
        ))}
      </View>
      <FlatList
        contentContainerStyle={{ paddingBottom: bottom }}
        data={requests.filter(({ method, status, url }) =>
          `${method} ${status ?? ''} ${url}`.toLowerCase().includes(wanted),
        )}
        extraData={openId}
        keyExtractor={({ id }) => String(id)}
        ListEmptyComponent={<Text style={style.empty}>No requests</Text>}
        renderItem={({ item }) => (
          <RequestRow
            request={item}
            isOpen={item.id === openId}
            onPress={() => setOpenId(item.id === openId ? undefined : item.id)}
          />
        )}
      />
    </View>
  );
}

/**
 * The filter takes the width the buttons leave, and minWidth 0 lets it shrink on narrow screens.
 */
const createStyle = ({ cornerRadius, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    head: { flexDirection: 'row', alignItems: 'center', padding: spacing.s, gap: spacing.s },
    filter: {
      flex: 1,
      height: 40,
      minWidth: 0,
      paddingHorizontal: spacing.s,
      borderRadius: cornerRadius.m,
      backgroundColor: colors.background.L3,
      color: colors.typographyAndIcon.P1,
    },
    button: { ...typography.sizeAndSpacing.body.B3, color: colors.typographyAndIcon.F1 },
    empty: {
      ...typography.sizeAndSpacing.body.B3,
      margin: spacing.xl,
      textAlign: 'center',
      color: colors.typographyAndIcon.S1,
    },
  });
