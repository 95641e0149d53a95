import { observable, observableRef } from "mobx";
import { nls } from "@/components/recovery/forgot-password.texts";
import type { ComponentParams } from "@/framework/screen";
import { type Recovery, updatePasswordRequest } from "./model";

export type UserInformation = ReturnType<typeof userInformation>;

export const userInformation = ({ dashboard }: ComponentParams) =>
  observable(
    {
      userId: "",
      dateOfBirth: "",
      response: null as Recovery | null,

      opened() {
        dashboard.headerName = nls.headerName;
      },
      async verify() {
        const { userId, dateOfBirth } = this;
        this.response = await updatePasswordRequest({ userId, dateOfBirth });
        dashboard.loadComponent("reset-password", {}, this);
      },
    },
    { response: observableRef },
    { autoBind: true },
  );
