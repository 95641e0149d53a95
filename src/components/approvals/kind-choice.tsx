import { SegmentedControl } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { device } from "@/base-models/device";
import { NamedComponent, useDashboard } from "@/framework/component";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { nls } from "@/resources/nls/maker-work-box";
import { countText, filledGroup, groupOf, groups, inOrder, type KindGroup, kindLabel, listOf } from "./kinds";
import type { ListParams } from "./transaction-list";

interface GroupProps {
  value: KindGroup;
  onChange: (group: KindGroup) => void;
}

export const GroupChoice = ({ value, onChange }: GroupProps) => (
  <SegmentedControl
    aria-label={nls.chooseTxnType}
    mb="sm"
    data={groups.map(({ id, label }) => ({ value: id, label }))}
    value={value}
    onChange={(next) => onChange(next as KindGroup)}
  />
);

/** The group and kind that the user has chosen. The widget keeps them, so that the user returns from a transaction to the same list. */
interface KindsChoice {
  group: KindGroup | null;
  kind: string;
}

export const newChoice = (kind = ""): KindsChoice => observable({ group: null as KindGroup | null, kind });

interface Props {
  /** The label of the kinds for screen readers. */
  label: string;
  choice: KindsChoice;
  counts: readonly { kind: string; count: number }[];
  /** Parameters for the lists, apart from the kind and the count. */
  params: ListParams;
  /** True if the kinds aren't divided into groups. */
  ungrouped?: boolean;
  /** Shown if a group has no transactions. */
  empty: string;
}

/** The kinds of transactions with their counts. The list of the chosen kind is shown below or, on smaller screens, on a page of its own. */
export const KindChoice = observer(({ label, choice, counts, params, ungrouped, empty }: Props) => {
  const dashboard = useDashboard();
  const chosen = counts.find(({ kind }) => kind === choice.kind);
  const kinds = counts.map(({ kind }) => kind);
  // After deciding on the last request of a kind, the user stays in the same group if it has others.
  const before = choice.kind ? groupOf(choice.kind) : null;
  const group = choice.group ?? (before && kinds.some((kind) => groupOf(kind) === before) ? before : filledGroup(kinds));
  const offered = inOrder(counts).filter(({ kind }) => ungrouped || groupOf(kind) === group);
  const currentKind = chosen && offered.includes(chosen) ? chosen : offered[0];
  return (
    <>
      {!ungrouped && <GroupChoice {...field(choice, "group")} value={group} />}
      {!currentKind ? (
        <p>{empty}</p>
      ) : device.large ? (
        <NavBar
          label={label}
          options={offered.map(({ kind, count }) => ({ id: kind, label: countText(kind, count) }))}
          {...field(choice, "kind")}
          value={currentKind.kind}
        >
          <NamedComponent key={currentKind.kind} name={listOf(currentKind.kind)} params={{ ...params, kind: currentKind.kind }} />
        </NavBar>
      ) : (
        <CardGrid>
          {offered.map(({ kind, count }) => (
            <Card
              key={kind}
              title={kindLabel(kind)}
              count={count}
              onClick={() => dashboard.loadNamed(listOf(kind), { ...params, kind, countForHeader: count })}
            />
          ))}
        </CardGrid>
      )}
    </>
  );
});
