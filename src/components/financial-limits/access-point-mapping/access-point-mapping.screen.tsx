/*
 * Loads the touch points and their groups, and offers a select field for each place that has
 * matching limit packages or already holds a choice. The reading brings the global entry, the
 * groups and the single touch points into one shape, so that one loop can draw them all. Each
 * field is bound to the entry of limits under the place's value, so choices are kept there and
 * nothing is sent from here. For a group, a button sets shown, which opens a dialog with its
 * members until closing resets it to null.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { nls as groups } from "@/components/access-point-group/access-point-group.texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Modal } from "@/framework/elements/api/display/modal";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { LimitPackage, LimitScope } from "@/records/limits";
import { fetchTouchPointGroups, fetchTouchPoints, type TouchPoint } from "@/records/touch-points";
import { nls } from "./texts";

interface Params {
  /** The packages that can be chosen. Each is offered only for the touch points to which it applies. */
  packages: readonly LimitPackage[];
  /** An observable record: the ID of the chosen package by touch point, group of touch points, or "GLOBAL". */
  limits: Record<string, string>;
  /** The packages that apply if none is chosen. */
  inForce?: readonly LimitPackage[];
  /** Further packages, which give a name to an earlier choice that can no longer be made. */
  others?: readonly LimitPackage[];
}

interface Place {
  scope: LimitScope;
  /**
   * Serves as the key in limits, as the React key and as the counterpart of a package's
   * accessPointValue. It therefore has to be unique across all three scopes.
   */
  value: string;
  name: string;
  /** The touch points in a group. */
  members?: TouchPoint[];
}

const accessPointMapping = ({ params: { packages, limits, inForce = [], others = [] } }: ComponentParams<Params>) =>
  viewModel({
    limits,
    known: [...packages, ...inForce, ...others],
    shown: null as Place | null,
    places: reading(async () => {
      // Within this function, groups means the fetched groups and hides the imported texts of the
      // same name, which the dialog uses.
      const [points, groups] = await Promise.all([fetchTouchPoints(), fetchTouchPointGroups()]);
      // The order here is the order of the fields on the screen.
      const places: Place[] = [
        { scope: "GLOBAL", value: "GLOBAL", name: nls.consolidated },
        ...groups.map(({ accessPointGroupId, description, accessPoints }) => ({
          scope: "GROUP" as const,
          value: accessPointGroupId,
          name: description,
          members: points.filter(({ id }) => accessPoints.some((member) => member.id === id)),
        })),
        ...points.map(({ id, description }) => ({ scope: "SINGLE" as const, value: id, name: description })),
      ];
      // flatMap filters and maps in one step: an empty array drops the place, and an array with
      // one element keeps it.
      return places.flatMap((place) => {
        // Both scope and value have to match. A package of type GROUP with the value "G1" is
        // offered for the group G1, but not for the touch points in it.
        const options = packages
          .filter(({ accessPointGroupType, accessPointValue }) => accessPointGroupType === place.scope && accessPointValue === place.value)
          .map(({ key, description }) => ({ value: key!.id, label: description ?? key!.id }));
        // Takes the first package in force for this very place. Its name becomes the placeholder,
        // so users see what applies as long as they choose nothing.
        const held = inForce.find((one) => one.accessPointGroupType === place.scope && one.accessPointValue === place.value);
        const placeholder = held && format(nls.inForce, { name: held.description ?? held.key!.id });
        // A place without options is kept if limits already has a choice for it, as that choice
        // would otherwise be invisible. An empty string counts as no choice.
        return options.length || limits[place.value] ? [{ ...place, options, placeholder }] : [];
      });
    }),
  });

/**
 * The default makes a place without members yield an empty list instead of an error.
 */
const namesOf = (members: TouchPoint[] = [], type: TouchPoint["type"]) =>
  members.filter((member) => member.type === type).map(({ description }) => description);

/** The choice of a limit package for each touch point, for each group of them, and for all together. */
export default screen(
  accessPointMapping,
  (vm) => (
    <Loaded reading={vm.places}>
      {(places) =>
        places.length ? (
          <>
            {places.map(({ options, placeholder, ...place }) => (
              <SelectField
                key={place.value}
                label={place.name}
                placeholder={placeholder ?? nls.selectLimitPackage}
                options={options}
                storedLabel={(id) => vm.known.find(({ key }) => key?.id === id)?.description}
                help={
                  place.members && (
                    <Button variant="subtle" size="compact-sm" onClick={() => (vm.shown = place)}>
                      {nls.showInformation}
                    </Button>
                  )
                }
                {...field(vm.limits, place.value)}
              />
            ))}
            {vm.shown && (
              <Modal title={vm.shown.name} onClose={() => (vm.shown = null)}>
                <Rows
                  rows={[
                    { label: groups.accessPointGroup.groupCode, value: vm.shown.value },
                    { label: groups.accessPointGroup.description, value: vm.shown.name },
                    { label: nls.internal, value: namesOf(vm.shown.members, "INT") },
                    { label: nls.external, value: namesOf(vm.shown.members, "EXT") },
                  ]}
                />
              </Modal>
            )}
          </>
        ) : (
          <p>{nls.none}</p>
        )
      }
    </Loaded>
  ),
  { reads: "places" },
);
