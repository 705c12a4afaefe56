import type { ReactTestRendererJSON } from 'react-test-renderer';

type Node = ReactTestRendererJSON | string;

const isHidden = ({ props }: ReactTestRendererJSON) =>
  props['aria-hidden'] || props.importantForAccessibility === 'no-hide-descendants';

const holdsControl = ({ props, children }: ReactTestRendererJSON): boolean =>
  !!props.role || !!children?.some((child) => typeof child !== 'string' && holdsControl(child));

/** A line for each text, and for each control with its role, name and state, in the order in which they are drawn. */
function linesOf(node: Node): string[] {
  if (typeof node === 'string') return [node];
  if (isHidden(node)) return [];
  const { props, type } = node;
  const role = props.role ?? props.accessibilityRole ?? (type === 'TextInput' ? 'field' : undefined);
  const lines = (node.children ?? []).flatMap(linesOf);
  const texts = type === 'Text' ? [lines.join('')].filter(Boolean) : lines;
  if (!role) return texts;

  const isLeaf = !node.children?.some((child) => typeof child !== 'string' && holdsControl(child));
  const name = props.accessibilityLabel ?? (isLeaf ? texts.join(' ') : '');
  const states = Object.entries({ ...props.accessibilityState }).flatMap(([state, is]) => (is === true ? state : []));
  const control = [role, JSON.stringify(name), props.value && `= ${props.value}`, ...states].filter(Boolean).join(' ');
  return [control, ...texts.filter((text) => !name.includes(text))];
}

/** What a failed search prints in place of the whole tree. */
export const outline = (tree: Node | Node[] | null) =>
  ({
    $$typeof: Symbol.for('react.test.json'),
    type: 'screen',
    props: {},
    children: [tree].flat().flatMap((node) => (node ? linesOf(node) : [])),
  }) as ReactTestRendererJSON;
