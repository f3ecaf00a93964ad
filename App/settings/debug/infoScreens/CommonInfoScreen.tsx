/*
 * Shows a single text from the route params in a box that copies it on a press, with a remark
 * below. The ToastrBar is placed after the content, within the same screen, and the copy box
 * reports its success through a toast.
 */
import { StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { ToastrBar } from '../../../design/toast/ToastrBar';
import type { RouteParams } from '../../../shell/navigation/routeParams';
import { CopyBox, CopyRemark } from './CopyBox';

export function CommonInfoScreen({ route }: { route: { params: RouteParams['CommonInfoScreen'] } }) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.screen}>
      <View style={style.content}>
        <CopyBox value={route.params.displayData} />
        <CopyRemark />
      </View>
      <ToastrBar />
    </View>
  );
}

const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.background.L0 }, content: { flex: 1 } });
