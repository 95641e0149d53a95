import { observable } from "mobx";
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { showMessages } from "@/base-models/messages";
import { type Baseline, type ConflictCheck, readBaseline } from "@/base-models/service/changes";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchApplicationRoles, fetchEntitlementModules, fetchEntitlements, fetchRolePolicy, type RolePolicy } from "@/records/roles";
import { fetchOwnTouchPoints, fetchTouchPoints } from "@/records/touch-points";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls } from "./authorization.texts";
import { type Area, areasOf, idsOf } from "./entitlements";

/** The key for the mapping of an external role, which has no touch points. */
const outside = "";

/** True if the role's users may approve changes of roles. If no role had this right, it couldn't be restored. */
const approvesRoles = ({ accessTransactionMapDTO = [] }: RolePolicy) =>
  accessTransactionMapDTO.some(({ entitlementIds = [] }) => entitlementIds.includes("AR-M-URP_Approve"));

async function isLastToApproveRoles(id: string): Promise<boolean> {
  const roles = await fetchApplicationRoles({ applicationRoleName: "", enterpriseRole: "administrator" });
  const policies = await Promise.all(roles.map(({ applicationRoleId }) => fetchRolePolicy(applicationRoleId!)));
  const approving = policies.filter(approvesRoles);
  return approving.length === 1 && approving[0]!.applicationRoleDTO.applicationRoleId === id;
}

/** Creates the modules, touch points and entitlements that the user edits, from those of a stored role if there is one. */
export function mappedIn({ modules = [], accessTransactionMapDTO = [] }: Partial<RolePolicy> = {}) {
  const stored = accessTransactionMapDTO.map(
    ({ accessPoint = outside, entitlementIds }) => [accessPoint, observable.set(entitlementIds)] as const,
  );
  return viewModel({
    modules,
    selectedAccessPoint: stored.map(([accessPoint]) => accessPoint).filter(Boolean),
    /** The IDs of the ticked entitlements, by touch point. They're kept if the user chooses other modules. */
    held: observable.map<string, Set<string>>(new Map(stored), { deep: false }),
    /** True while the user is choosing modules and touch points. */
    isEdit: !stored.length,
  });
}

export interface RoleToMap extends ConflictCheck {
  /** Read it again whenever it's needed: the user can go back to the previous step and change it. */
  readonly policy: RolePolicy;
  /** True if the previous step lacks an entry. The browser's Forward leads here all the same. */
  readonly isIncomplete?: boolean;
  /** The choices on this screen, kept by the previous step for when the user returns to it. */
  mapped?: ReturnType<typeof mappedIn>;
}

/** Creates the view model for editing a role's transactions at each touch point. */
export const mapping =
  (heading: string, review: "review-application-role-create" | "review-role-transaction-update") =>
  ({ params: role, dashboard }: ComponentParams<RoleToMap>) => {
    const { mapped = mappedIn(role.policy) } = role;
    const stored = role.policy.accessTransactionMapDTO ?? [];
    const { applicationRoleId: id } = role.policy.applicationRoleDTO;
    let began: Baseline | Promise<Baseline | undefined> | undefined = role.baseline;
    return viewModel({
      get roleName(): string {
        return role.policy.applicationRoleDTO.applicationRoleName;
      },
      get isInternal(): boolean {
        return role.policy.applicationRoleDTO.accessPointType === "INT";
      },
      mapped,
      selectedItem: "",
      copyFrom: "",
      /**
       * A touch point that has been deactivated or become external since the role was mapped to it can still be chosen, so that its
       * entitlements are kept.
       */
      choices: reading(async () => {
        const isMapped = (id: string) => stored.some(({ accessPoint }) => accessPoint === id);
        const fetchMappable = async () =>
          (await fetchTouchPoints()).filter(({ id, type, status }) => (type === "INT" && status !== "N") || isMapped(id));
        const [modules, touchPoints] = await Promise.all([
          fetchEntitlementModules(),
          stored.length ? fetchMappable() : fetchOwnTouchPoints(),
        ]);
        return {
          modules: modules.map(({ code, description }) => ({ value: code, label: description })),
          touchPoints: touchPoints.map(({ id, description }) => ({ value: id, label: description })),
        };
      }),
      areas: reading(async (modules: readonly string[]): Promise<Area[]> => areasOf(await fetchEntitlements(modules))),

      opened() {
        if (role.isIncomplete) return dashboard.hideDetails();
        dashboard.headerName = heading;
        dashboard.cancelQuestion = cancelQuestions.transaction;
        if (id) began ??= unlessFailed(() => readBaseline(() => fetchRolePolicy(id)));
        if (this.choices.value) return;
        this.choices.read();
        if (!mapped.isEdit) this.areas.read(mapped.modules);
      },
      /** Shows the transactions for the chosen modules and touch points. Touch points that were removed lose their entitlements. */
      async mapEntitlements() {
        const chosen = this.isInternal ? mapped.selectedAccessPoint : [outside];
        for (const id of mapped.held.keys()) if (!chosen.includes(id)) mapped.held.delete(id);
        for (const id of chosen) if (!mapped.held.has(id)) mapped.held.set(id, observable.set<string>());
        await this.areas.read(mapped.modules);
        mapped.isEdit = false;
      },
      /** The touch point whose transactions are shown. */
      get current(): string {
        return this.tabs.some(({ id }) => id === this.selectedItem) ? this.selectedItem : (this.tabs[0]?.id ?? outside);
      },
      get tabs(): { id: string; label: string }[] {
        return (this.choices.value?.touchPoints ?? [])
          .filter(({ value }) => mapped.selectedAccessPoint.includes(value))
          .map(({ value, label }) => ({ id: value, label }));
      },
      replicateDatasource() {
        const source = mapped.held.get(this.copyFrom);
        if (source) mapped.held.set(this.current, observable.set(source));
        this.copyFrom = "";
      },
      async save() {
        const offered = new Set(this.areas.value!.flatMap(({ branches }) => branches.flatMap(({ rows }) => idsOf(rows))));
        const idsAt = (id: string) => [...(mapped.held.get(id) ?? [])].filter((entitlement) => offered.has(entitlement));
        const data: RolePolicy = {
          ...role.policy,
          roleSegmentMap: role.policy.roleSegmentMap ?? [],
          modules: [...mapped.modules],
          accessTransactionMapDTO: this.isInternal
            ? this.tabs.map(({ id }) => ({ accessPoint: id, entitlementIds: idsAt(id) }))
            : [{ entitlementIds: idsAt(outside) }],
        };
        const mayBeLast = !!id && data.applicationRoleDTO.enterpriseRole === "administrator" && !approvesRoles(data);
        return readThen(
          async () => mayBeLast && (await unlessFailed(() => isLastToApproveRoles(id))),
          async (isLast) => {
            if (isLast) return showMessages(null, [nls.approle.lastToApprove]);
            const onConflict = () => dashboard.loadComponent("application-role-read", { appRoleId: id! });
            return dashboard.loadComponent(review, { data, baseline: await began, onConflict });
          },
        );
      },
    });
  };

export type RoleMapping = ReturnType<ReturnType<typeof mapping>>;
