import { useEffect, useState } from "react";
import { configuration } from "@/base-models/constants/constants";
import { baseService } from "@/base-models/service-base";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";

interface BusinessUnits {
  businessUnitDTOs: { businessUnitCode: string; businessUnitName: string }[];
}

const fetchEntities = (): Promise<BusinessUnits> => baseService.fetch({ url: "entities", showMessage: false, selfLoader: true });

/** The business units in which the user may work. */
export function useEntities({ userData }: DashboardModel): { value: string; label: string }[] {
  const own = userData.userProfile?.accessibleEntityDTOs;
  const [units, setUnits] = useState<BusinessUnits["businessUnitDTOs"]>([]);
  useEffect(() => {
    if (own?.length) return;
    fetchEntities().then(
      ({ businessUnitDTOs = [] }) => {
        configuration.currentEntity ||= businessUnitDTOs[0]?.businessUnitCode ?? "";
        setUnits(businessUnitDTOs);
      },
      () => {},
    );
  }, [own?.length]);
  if (own?.length) return own.map(({ entityId, entityName }) => ({ value: entityId, label: entityName }));
  return units.map((unit) => ({ value: unit.businessUnitCode, label: unit.businessUnitName }));
}
