/*
 * Lets the user pick a business unit and resets the dashboard's layout with the chosen one. The
 * units come from the user's profile or, if it lists none, from a call made after the first
 * render. Nothing is shown until at least two units are known.
 */
import { NativeSelect } from "@mantine/core";
import { useEffect, useState } from "react";
import { baseService } from "@/framework/base-models/service-base";
import { configuration } from "@/framework/constants/constants";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { nls } from "@/resources/nls/entity-switch";

interface BusinessUnits {
  businessUnitDTOs: { businessUnitCode: string; businessUnitName: string }[];
}

const fetchEntities = (): Promise<BusinessUnits> => baseService.fetch({ url: "entities", showMessage: false });

/** The business unit in which the user works. Who has only one has nothing to choose. */
export function EntitySwitch({ dashboard }: { dashboard: DashboardModel }) {
  const own = dashboard.userData.userProfile?.accessibleEntityDTOs ?? [];
  const [units, setUnits] = useState(own.map((entity) => ({ label: entity.entityName, value: entity.entityId })));
  useEffect(() => {
    if (own.length) return;
    fetchEntities().then(
      ({ businessUnitDTOs }) => {
        // A unit that is already set stays; only an empty one is replaced by the first in the
        // answer, or by "" if the answer has none. This has to come before `setUnits`, as the
        // select reads its `defaultValue` only when it first appears.
        configuration.currentEntity ||= businessUnitDTOs[0]?.businessUnitCode ?? "";
        setUnits(businessUnitDTOs.map((unit) => ({ label: unit.businessUnitName, value: unit.businessUnitCode })));
      },
      () => {},
    );
  }, [own.length]);
  if (units.length < 2) return null;
  return (
    <NativeSelect
      label={nls.entity.currentView}
      data={units}
      defaultValue={configuration.currentEntity}
      onChange={(event) => dashboard.resetLayout(event.currentTarget.value)}
    />
  );
}
