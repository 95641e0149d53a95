/*
 * Shows a group's touch points in two forms: as a tree to choose from, and as rows of names. Both
 * divide the full list by type with the same filter and take the names from there, because a group
 * holds only IDs.
 */
import { observer } from "mobx-react-lite";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { TreeField } from "@/framework/elements/api/fields/tree-field";
import { fetchTouchPoints, type TouchPoint } from "@/records/touch-points";
import { nls } from "../access-point-group.texts";
import type { Group } from "../groups";

const texts = nls.accessPointGroup;

const of = (points: readonly TouchPoint[], type: TouchPoint["type"]) => points.filter((point) => point.type === type);

/** Lets staff choose a group's touch points, one by one or all internal or external ones at once. */
export const MemberFields = observer(({ group }: { group: Group }) => {
  const points = useReading(fetchTouchPoints);
  // The children's values are the IDs that a group stores, while the branch itself has the type as
  // its value, e.g. "INT".
  const branch = (all: readonly TouchPoint[], type: TouchPoint["type"], label: string) => ({
    value: type,
    label,
    children: of(all, type).map(({ id, description }) => ({ value: id, label: description })),
  });
  // A group needs at least two touch points, so a single one gets the same message as none.
  return (
    <Loaded reading={points} needed>
      {(all) => (
        <TreeField
          label={texts.accessPoints}
          required={texts.createError}
          rule={(chosen) => chosen.length < 2 && texts.createError}
          options={[branch(all, "INT", texts.selectAllInternal), branch(all, "EXT", texts.selectAllExternal)]}
          {...field(group, "accessPoints")}
        />
      )}
    </Loaded>
  );
});

/** Rows with the names of a group's internal and external touch points. */
export function memberRows({ accessPoints = [] }: Pick<Partial<Group>, "accessPoints">, all: readonly TouchPoint[]) {
  // Goes through the full list and not through the group's IDs. The names therefore come in the
  // order of that list, and an ID that it lacks is left out. A group without `accessPoints` gets
  // two empty lists.
  const names = (type: TouchPoint["type"]) =>
    of(all, type)
      .filter(({ id }) => accessPoints.includes(id))
      .map(({ description }) => description);
  return [{ heading: texts.accessPoints }, { label: texts.internal, value: names("INT") }, { label: texts.external, value: names("EXT") }];
}
