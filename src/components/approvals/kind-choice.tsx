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

/** What a user has chosen. The widget keeps it, so that the way back from a transaction leads to the list that he came from. */
interface KindsChoice {
  group: KindGroup | null;
  kind: string;
}

export const newChoice = (kind = ""): KindsChoice => observable({ group: null as KindGroup | null, kind });

interface Props {
  /** What is chosen here, for those who can't see it. */
  label: string;
  choice: KindsChoice;
  counts: readonly { kind: string; count: number }[];
  /** What the lists are opened with, beside the count. */
  params: ListParams;
  /** All kinds stand side by side. */
  ungrouped?: boolean;
  /** Said where there is nothing in a group. */
  empty: string;
}

/** The kinds of transaction with their counts. The chosen one's list stands below, or on a page of its own where there is no room. */
export const KindChoice = observer(({ label, choice, counts, params, ungrouped, empty }: Props) => {
  const dashboard = useDashboard();
  const chosen = counts.find(({ kind }) => kind === choice.kind);
  const kinds = counts.map(({ kind }) => kind);
  // Whoever has decided on the last of a kind goes on with its neighbours.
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
