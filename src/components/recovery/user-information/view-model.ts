import { observable, observableRef } from "mobx";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/forgot-password";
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
