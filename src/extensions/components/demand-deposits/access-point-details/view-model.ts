import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { conclude } from "@/framework/elements/api/confirm-screen/conclude";
import { entryLabel } from "@/framework/elements/core/menu/label";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchAccessPoints, saveAccessPoints } from "./model";

export const accessPointDetails = ({ dashboard }: ComponentParams) => {
  const transactionName = entryLabel({ name: "access-point-details" });
  return viewModel({
    accessPoints: reading(async () => observable((await fetchAccessPoints()).accessPoints)),

    opened() {
      dashboard.headerName = transactionName;
      this.accessPoints.read();
    },
    async save() {
      const answer = await saveAccessPoints(this.accessPoints.value!);
      await dashboard.loadComponent("confirm-screen", conclude(answer, { transactionName }));
    },
  });
};
