/*
 * Builds the review screen on which a new or changed role is confirmed. The role as it is stored
 * and as it is wanted are loaded in the same form, and their entitlements are compared for each
 * touch point. The differences become rows above or beside the two states, and confirming saves
 * the role from the params, not the loaded copy. The text triples at the end are meant to be
 * spread into roleReview as its three arguments.
 */
import { reading } from "@/base-models/calls/reading";
import type { ConflictCheck } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Compared } from "@/framework/elements/api/display/compared";
import { differenceRows } from "@/framework/elements/api/display/differences";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchEntitlements, fetchRolePolicy, type RolePolicy, saveRolePolicy } from "@/records/roles";
import { fetchTouchPoints } from "@/records/touch-points";
import { nls } from "./authorization.texts";
import { areasOf, changesIn } from "./entitlements";
import { RoleDetails, readDetails } from "./role-details";

interface Params extends ConflictCheck {
  data: RolePolicy;
  mode?: "approval";
}

/** Loads the role as it will be. For an existing role, also loads its current state, and what it gains and loses at each touch point. */
async function readChange({ data: wanted }: Params) {
  const id = wanted.applicationRoleDTO.applicationRoleId;
  // A role without an ID isn't stored yet, so there is nothing to compare it with. The result has
  // no before, and the page then leaves out the earlier state.
  if (!id) return { after: await readDetails(wanted), changes: [] };
  const present = await fetchRolePolicy(id);
  const [before, after] = await Promise.all([readDetails(present), readDetails(wanted)]);
  // Takes the modules of both versions, because changesIn can only name entitlements in the areas
  // it gets. If the modules go from A and B to A and C, the areas of A, B and C are needed to tell
  // what was lost in B.
  const modules = [...new Set([present, wanted].flatMap(({ modules = [] }) => modules))];
  const [groups, touchPoints] = await Promise.all([fetchEntitlements(modules), fetchTouchPoints()]);
  const areas = areasOf(groups);
  // A policy without a map for this touch point gives an empty set, so everything there counts as
  // added or gone.
  const heldAt = (policy: RolePolicy, place = "") =>
    new Set(policy.accessTransactionMapDTO?.find(({ accessPoint = "" }) => accessPoint === place)?.entitlementIds);
  // Collected from both versions, so that a touch point which was added or removed gets a row too.
  const places = new Set([present, wanted].flatMap(({ accessTransactionMapDTO: maps = [] }) => maps.map(({ accessPoint }) => accessPoint)));
  const changes = [...places].map((place) => {
    const { gone, added } = changesIn(areas, heldAt(present, place), heldAt(wanted, place));
    // A touch point that isn't in the fetched list gets a general heading instead of its
    // description.
    return { label: touchPoints.find((one) => one.id === place)?.description ?? nls.headings.transactions, before: gone, now: added };
  });
  return { before, after, changes };
}

/** Creates the review of a new or changed role. */
export const roleReview = (transactionName: string, banner: string, success: string) =>
  screen(
    ({ params }: ComponentParams<Params>) => ({ data: params.data, change: reading(() => readChange(params)) }),
    ({ data, change }) => (
      <Loaded reading={change}>
        {({ before, after, changes }) => (
          <Review
            transactionName={transactionName}
            banner={banner}
            messages={{ AUTO_AUTH: success }}
            rows={differenceRows(changes)}
            onConfirm={() => saveRolePolicy(data)}
          >
            <Compared before={before && <RoleDetails of={before} />}>
              <RoleDetails of={after} />
            </Compared>
          </Review>
        )}
      </Loaded>
    ),
    { reads: "change" },
  );

export const creation = [nls.common.appRoleCreation, nls.common.addReviewHeaderMsg, nls.approle.createSuccess] as const;
export const update = [nls.common.roleTransactionMapping, nls.common.editReviewHeaderMsg, nls.approle.updateSuccess] as const;
