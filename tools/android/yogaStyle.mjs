/*
 * Turns the layout part of a view's props into calls on a Yoga node. The small tables are unfolded
 * once, at load, into `setters`, which maps each style's name to the call that applies it. Both
 * exported functions walk the names of that one table, so a style added there is compared and
 * applied alike.
 */
import Yoga, * as choices from 'yoga-layout';

const { Edge, Gutter } = choices;

const SIDES = {
  '': Edge.All,
  Left: Edge.Left,
  Right: Edge.Right,
  Top: Edge.Top,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
};
const POSITIONS = {
  inset: '',
  left: 'Left',
  right: 'Right',
  top: 'Top',
  bottom: 'Bottom',
  start: 'Start',
  end: 'End',
};
const SIZES = ['width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight', 'flexBasis'];
const NUMBERS = ['flex', 'flexGrow', 'flexShrink', 'aspectRatio'];
const CHOICES = {
  alignContent: 'Align',
  alignItems: 'Align',
  alignSelf: 'Align',
  boxSizing: 'BoxSizing',
  display: 'Display',
  flexDirection: 'FlexDirection',
  flexWrap: 'Wrap',
  justifyContent: 'Justify',
  overflow: 'Overflow',
  position: 'PositionType',
};

const capitalised = (name) => name[0].toUpperCase() + name.slice(1);
/**
 * Gives the name of Yoga's constant: 'space-between' becomes 'SpaceBetween'. 'nowrap' has no
 * hyphen to split at and would end as 'Nowrap', hence its own case.
 */
const toChoice = (value) => (value === 'nowrap' ? 'NoWrap' : value.split('-').map(capitalised).join(''));

/** What sets each of the layout's styles on a node of Yoga. */
const setters = {
  gap: (node, value) => node.setGap(Gutter.All, value),
  rowGap: (node, value) => node.setGap(Gutter.Row, value),
  columnGap: (node, value) => node.setGap(Gutter.Column, value),
};
for (const name of [...SIZES, ...NUMBERS]) {
  setters[name] = (node, value) => node[`set${capitalised(name)}`](value);
}
for (const [name, choice] of Object.entries(CHOICES)) {
  // `setPosition` takes an edge and an offset, and serves `left`, `top` and the like below.
  const setter = name === 'position' ? 'setPositionType' : `set${capitalised(name)}`;
  setters[name] = (node, value) => node[setter](choices[choice][toChoice(value)]);
}
for (const [side, edge] of Object.entries(SIDES)) {
  setters[`margin${side}`] = (node, value) => node.setMargin(edge, value);
  setters[`padding${side}`] = (node, value) => node.setPadding(edge, value);
  setters[`border${side}Width`] = (node, value) => node.setBorder(edge, value);
}
for (const [name, side] of Object.entries(POSITIONS)) {
  setters[name] = (node, value) => node.setPosition(SIDES[side], value);
}

const names = Object.keys(setters);
const unstyled = Yoga.Node.create();

/**
 * Compares by identity, so a missing style and one that is null count as different.
 */
export const hasSameLayoutStyle = (some, others) => names.every((name) => some[name] === others[name]);

export function setLayoutStyle(node, props) {
  // Clears what earlier props set; otherwise a style that the new props lack would stay on the
  // node.
  node.copyStyle(unstyled);
  for (const name of names) {
    if (props[name] != null) setters[name](node, props[name]);
  }
}
