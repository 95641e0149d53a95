/*
 * Reads the access points, lets the switches change them in place, and saves the full list before
 * showing the confirmation. The records are made observable so that the switches follow these
 * changes.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { entryLabel } from "@/framework/elements/core/menu/label";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchAccessPoints, saveAccessPoints } from "./model";
import { nls } from "./texts";

/**
 * The wider type allows a lookup by any id, also one that has no text.
 */
const names: Record<string, string> = nls.accessPoints;

/**
 * APINTERNET gives "Internet Banking Access"; an id that isn't listed is shown as it is.
 */
export const nameOf = (accessPointId: string): string => names[accessPointId] ?? accessPointId;

export const accessPointDetails = ({ dashboard }: ComponentParams) => {
  const transactionName = entryLabel({ name: "access-point-details" });
  return viewModel({
    transactionName,
    accessPoints: reading(async () => observable(await fetchAccessPoints())),

    async save() {
      // The value is present because the form is rendered only after the reading has succeeded.
      const accessPoints = this.accessPoints.value!;
      const answer = await saveAccessPoints(accessPoints);
      // Lists all access points as they were sent, including those that the customer left alone.
      const rows = accessPoints.map(({ accessPointId, status }) => ({
        label: nameOf(accessPointId),
        value: yesOrNo(status),
      }));
      await dashboard.loadComponent("confirm-screen", confirmParams(answer, { transactionName }, rows));
    },
  });
};
