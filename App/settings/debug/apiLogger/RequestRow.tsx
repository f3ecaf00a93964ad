/*
 * Draws one recorded request as a summary line and URL, with its headers and bodies below when
 * open. It keeps no state: the parent decides through isOpen which row is open, and a press only
 * reports back. The summary is derived from the request on each render, so it moves from pending
 * to its outcome as the reply comes in.
 */
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import type { RecordedRequest } from '../../../../platform/requestRecorder';
import { type AppDesign, useAppDesign } from '../../../design/kit';

/**
 * An error counts as failed even without a status. A pending request has neither, so its status
 * defaults to 0 and it isn't coloured; 399 passes, 400 fails.
 */
const hasFailed = ({ error, status = 0 }: RecordedRequest) => Boolean(error) || status >= 400;

/**
 * An error wins over a status. A reply gives "204 · 85 ms", an error "failed · 85 ms", and a
 * request with neither the ellipsis.
 */
const describeOutcome = ({ durationMs, error, status }: RecordedRequest) =>
  error || status !== undefined ? `${error ? 'failed' : status} · ${durationMs} ms` : '…';

/** One request; a press opens its headers and bodies. */
export function RequestRow({
  request,
  isOpen,
  onPress,
}: {
  request: RecordedRequest;
  isOpen: boolean;
  onPress: () => void;
}) {
  const { style } = useAppDesign(createStyle);
  // Entries without text are left out below. Absent response headers stringify to undefined and
  // vanish, while an empty header object gives "{}" and stays. The error stands in for a response
  // body only when that is null or undefined.
  const details = [
    { title: 'Request headers', text: JSON.stringify(request.requestHeaders, null, 2) },
    { title: 'Request body', text: request.requestBody },
    { title: 'Response headers', text: JSON.stringify(request.responseHeaders, null, 2) },
    { title: 'Response body', text: request.responseBody ?? request.error },
  ];
  return (
    <View style={style.row}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        onPress={onPress}
      >
        <Text style={[style.outcome, hasFailed(request) && style.failed]}>
          {`${request.method} · ${describeOutcome(request)} · ${new Date(request.startedAt).toLocaleTimeString()}`}
        </Text>
        <Text numberOfLines={isOpen ? undefined : 2} style={style.url}>
          {request.url}
        </Text>
      </TouchableOpacity>
      {isOpen &&
        details.map(({ title, text }) =>
          text ? (
            <View key={title} style={style.detail}>
              <Text style={style.outcome}>{title}</Text>
              <Text selectable style={style.text}>
                {text}
              </Text>
            </View>
          ) : null,
        )}
    </View>
  );
}

const createStyle = ({ spacing, stroke, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    row: {
      paddingHorizontal: spacing.m,
      paddingVertical: spacing.s,
      borderBottomWidth: stroke.s,
      borderBottomColor: colors.stroke.S1,
    },
    outcome: { ...typography.sizeAndSpacing.body.B4, color: colors.typographyAndIcon.S1 },
    failed: { color: colors.button.D1 },
    url: { ...typography.sizeAndSpacing.body.B3, color: colors.typographyAndIcon.P1 },
    detail: { marginTop: spacing.s },
    text: {
      ...typography.sizeAndSpacing.body.B4,
      fontFamily: 'monospace',
      color: colors.typographyAndIcon.P2,
    },
  });
