import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { type Area, areasOf, idsOf } from "./entitlements";
import { fetchEntitlements, fetchInternalTouchPoints, fetchModules, type RolePolicy } from "./roles";

/** A role of an outside application has one mapping, for no touch point. */
const outside = "";

/** The transactions of a role, touch point by touch point. */
export const mapping =
  (heading: string, review: "review-application-role-create" | "review-role-transaction-update") =>
  ({ params: { policy }, dashboard }: ComponentParams<{ policy: RolePolicy }>) => {
    const isInternal = policy.applicationRoleDTO.accessPointType === "INT";
    const stored = policy.accessTransactionMapDTO.map(
      ({ accessPoint = outside, entitlementIds }) => [accessPoint, observable.set(entitlementIds)] as const,
    );
    return viewModel({
      isInternal,
      modules: policy.modules,
      selectedAccessPoint: stored.map(([accessPoint]) => accessPoint).filter(Boolean),
      /** What is ticked, by touch point. Other modules or touch points leave it as it is. */
      held: observable.map<string, Set<string>>(new Map(stored), { deep: false }),
      selectedItem: "",
      copyFrom: "",
      /** The choice of modules and touch points is open. */
      isEdit: !stored.length,
      moduleName: reading(fetchModules),
      touchPoints: reading(fetchInternalTouchPoints),
      areas: reading(async (modules: readonly string[]): Promise<Area[]> => areasOf(await fetchEntitlements(modules))),

      async opened() {
        dashboard.headerName = heading;
        if (this.moduleName.value) return;
        await Promise.all([this.moduleName.read(), this.touchPoints.read()]);
        if (!this.isEdit) await this.mapEntitlements();
      },
      /** Closes the choice and shows the transactions of what was chosen. */
      async mapEntitlements() {
        const wanted = isInternal ? this.tabs.map(({ id }) => id) : [outside];
        for (const id of wanted) if (!this.held.has(id)) this.held.set(id, observable.set<string>());
        if (!wanted.includes(this.selectedItem)) this.selectedItem = wanted[0] ?? outside;
        await this.areas.read(this.modules);
        this.isEdit = false;
      },
      get tabs(): { id: string; label: string }[] {
        return (this.touchPoints.value ?? [])
          .filter(({ id }) => this.selectedAccessPoint.includes(id))
          .map(({ id, description }) => ({ id, label: description }));
      },
      replicateDatasource() {
        const source = this.held.get(this.copyFrom);
        if (source) this.held.set(this.selectedItem, observable.set(source));
        this.copyFrom = "";
      },
      save() {
        const offered = new Set(this.areas.value!.flatMap(({ branches }) => branches.flatMap(({ rows }) => idsOf(rows))));
        const idsAt = (id: string) => [...(this.held.get(id) ?? [])].filter((entitlement) => offered.has(entitlement));
        const data: RolePolicy = {
          ...policy,
          modules: [...this.modules],
          accessTransactionMapDTO: isInternal
            ? this.tabs.map(({ id }) => ({ accessPoint: id, entitlementIds: idsAt(id) }))
            : [{ entitlementIds: idsAt(outside) }],
        };
        return dashboard.loadComponent(review, { data });
      },
    });
  };

export type RoleMapping = ReturnType<ReturnType<typeof mapping>>;
