/*
 * Supplies the options for a choice of business unit, from the user's profile if it lists any,
 * otherwise from a call made after the first render. The list is empty until that call is
 * answered, and stays so if it fails.
 */
import { useEffect, useState } from "react";
import { configuration } from "@/base-models/constants/constants";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { type BusinessUnit, fetchBusinessUnits } from "@/records/business-units";

/** The business units in which the user may work. */
export function useEntities({ userData }: DashboardModel): { value: string; label: string }[] {
  const own = userData.userProfile?.accessibleEntityDTOs;
  const [units, setUnits] = useState<BusinessUnit[]>([]);
  useEffect(() => {
    if (own?.length) return;
    fetchBusinessUnits({ showMessage: false, selfLoader: true }).then(
      (found) => {
        // Set before `setUnits`, so that the render which follows already finds a current unit.
        // One that was set earlier is kept.
        configuration.currentEntity ||= found[0]?.businessUnitCode ?? "";
        setUnits(found);
      },
      () => {},
    );
  }, [own?.length]);
  if (own?.length) return own.map(({ entityId, entityName }) => ({ value: entityId, label: entityName }));
  return units.map((unit) => ({ value: unit.businessUnitCode, label: unit.businessUnitName }));
}
