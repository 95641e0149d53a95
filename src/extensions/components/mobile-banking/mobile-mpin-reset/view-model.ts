import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { reading } from "@/framework/elements/api/calls/reading";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { encrypt } from "@/framework/plugins/encrypt";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchRegistration } from "../mobile-banking-registration/model";
import { nls } from "./texts";

const resetMpin = (mpin: string): Promise<Answer> =>
  baseService.update({ url: "mobileBanking/mpin", version: "cz/v1", data: JSON.stringify({ mpin }) });

export const mobileMpinReset = ({ dashboard }: ComponentParams) =>
  viewModel({
    registration: reading(fetchRegistration),
    /** The user has asked for a new MPIN. */
    initiated: false,
    mpin: "",
    again: "",
    fields: new ValidationTracker(),

    opened() {
      dashboard.headerName = nls.tranName;
      this.registration.read();
    },
    closed() {
      this.mpin = "";
      this.again = "";
    },
    initiate() {
      this.initiated = true;
    },
    async update() {
      const [secret = ""] = await encrypt(this.mpin);
      const transactionResponse = await resetMpin(secret);
      await dashboard.loadComponent("confirm-screen", { transactionResponse, transactionName: nls.tranName });
    },
  });
