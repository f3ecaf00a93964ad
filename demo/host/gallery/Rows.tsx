/*
 * Lists the menu row in its variants: arrow, label, label with arrow, and switch, with long texts,
 * a disabled row, a red dot and a second line among them. The rows are fixed samples, and pressing
 * one leads nowhere.
 */
import { testProps } from '../../../App/design/accessibility/testProps';
import { useAppDesign } from '../../../App/design/kit';
import { Divider } from '../../../App/design/rows/Divider';
import { MenuRow } from '../../../App/design/rows/MenuRow';
import { Images } from '../../../App/Images/images';
import { Section } from './Section';

/**
 * Given to the rows with an arrow; the label and switch rows get no press handler.
 */
const nothing = () => undefined;

export function Rows() {
  const { theme } = useAppDesign(() => undefined);
  // Sets the colour for the on state alone and leaves the off state to the row. Both switch rows
  // share it.
  const trackColor = { true: theme.colors.button.P1 };
  // Its own light line would glare between dark rows.
  const line = <Divider style={{ backgroundColor: theme.colors.stroke.S1 }} />;
  // The same `line` element stands between every two rows. The switch that is on has a fixed value
  // and no change handler here, so nothing in this component turns it off.
  return (
    <Section title="選單列">
      <MenuRow
        label="帳戶設定"
        leftIcon={Images.icoSetting}
        leftIconTint={theme.colors.typographyAndIcon.P1}
        rightComponent="arrow"
        onPressRow={nothing}
        {...testProps('menu-row-account')}
      />
      {line}
      <MenuRow
        label="電郵地址"
        rightComponent="arrowWithLabel"
        rightLabel="chan.tai.man.1988@example.com"
        onPressRow={nothing}
      />
      {line}
      <MenuRow
        label="用於接收電子票及重要通知的聯絡電郵地址，以及備用電郵地址"
        rightComponent="label"
        rightLabel="chan.tai.man.1988.with.a.long.name@example.com"
      />
      {line}
      <MenuRow
        label="一個很長很長很長很長很長很長很長很長很長很長的名稱"
        rightComponent="arrow"
        onPressRow={nothing}
      />
      {line}
      <MenuRow label="版本" rightComponent="label" rightLabel="4.2.3" selectable />
      {line}
      <MenuRow
        description="第一時間接收突發新聞及你關注的頻道更新。"
        label="推送通知"
        rightComponent="switch"
        switchTrackColor={trackColor}
        switchValue
      />
      {line}
      <MenuRow isDisabled label="優惠資訊" rightComponent="switch" switchTrackColor={trackColor} />
      {line}
      <MenuRow label="通知" showRedDot rightComponent="arrow" onPressRow={nothing} />
      {line}
      <MenuRow label="會員" subLabel="查看最新活動及獎賞" rightComponent="arrow" onPressRow={nothing} />
    </Section>
  );
}
