/*
 * Shows two lists side by side and reports each move as a complete new selection. The caller owns
 * that selection and passes it back in as `selected`; the component itself keeps only the ticks
 * and what is being dragged. Buttons and drops both go through `change`, so the ticks are cleared
 * whichever way a type is moved.
 */
import { Button, Checkbox, SimpleGrid } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { format } from "@/base-models/formatters";
import { nothingDragged, OrderedList } from "@/framework/elements/api/display/ordered-list";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { nls } from "./texts";

interface Props {
  /** All types, whether they are offered or not. */
  types: readonly Enumerated[];
  /** Codes of the types that are offered, in their order. */
  selected: readonly string[];
  onChange: (selected: string[]) => void;
}

/** Shows the types that aren't offered next to those that are. They can be dragged across, or ticked and moved. */
export const TypeLists = observer(({ types, selected, onChange }: Props) => {
  // One object is created on the first render and given to both lists, so that a drop in one can
  // tell what was dragged from the other.
  const [dragged] = useState(nothingDragged<string>);
  const [ticked, setTicked] = useState<readonly string[]>([]);
  // Follows the order of `types`, so a type that is removed returns to its usual place.
  const rest = types.map(({ code }) => code).filter((code) => !selected.includes(code));
  const nameOf = (code: string) => types.find((type) => type.code === code)?.description ?? code;
  // Without clearing, moved types would still be ticked in their new list, and the next button
  // press would move them back.
  const change = (next: string[]) => {
    setTicked([]);
    onChange(next);
  };
  // Filters the list rather than the ticks, so types move in the order shown, not in the order
  // they were ticked.
  const tickedOf = (codes: readonly string[]) => codes.filter((code) => ticked.includes(code));
  const listProps = (codes: readonly string[]) => ({
    rows: codes,
    nameOf,
    dragged,
    // A ticked row takes along the ticked rows of its own list; an unticked row is dragged alone.
    together: (code: string) => (ticked.includes(code) ? tickedOf(codes) : [code]),
    children: (code: string) => (
      <Checkbox
        label={nameOf(code)}
        checked={ticked.includes(code)}
        onChange={({ currentTarget: { checked } }) => setTicked(checked ? [...ticked, code] : ticked.filter((other) => other !== code))}
      />
    ),
  });
  const moveButton = (label: string, codes: readonly string[], move: () => void) => (
    <Button variant="default" size="compact-md" disabled={!tickedOf(codes).length} onClick={move}>
      {label}
    </Button>
  );
  // The master set has no order of its own. A drop there only takes its codes out of `selected`,
  // so rearranging rows within it leaves the selection as it was.
  return (
    <SimpleGrid cols={{ base: 1, md: 2 }}>
      <div>
        <PageSection heading={nls.masterSet} aside={moveButton(nls.select, rest, () => change([...selected, ...tickedOf(rest)]))}>
          <OrderedList
            label={nls.masterSet}
            unordered
            {...listProps(rest)}
            onOrder={(codes) => change(selected.filter((code) => !codes.includes(code)))}
          />
        </PageSection>
      </div>
      <div>
        <PageSection
          heading={`${nls.selectedValues} ${format(nls.selected, { selected: selected.length, total: types.length })}`}
          aside={moveButton(nls.remove, selected, () => change(selected.filter((code) => !ticked.includes(code))))}
        >
          <OrderedList label={nls.selectedValues} {...listProps(selected)} onOrder={change} />
        </PageSection>
      </div>
    </SimpleGrid>
  );
});
