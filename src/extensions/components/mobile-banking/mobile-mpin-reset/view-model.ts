/*
 * Keeps the two entries of the new MPIN and sends it to the bank. The screen compares the entries,
 * so `update` relies on that check and uses the first one alone.
 */
import { reading } from "@/base-models/calls/reading";
import { type Encrypted, encrypt } from "@/base-models/plugins/encrypt";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchRegistration } from "../mobile-banking-registration/model";
import { nls } from "./texts";

const resetMpin = (mpin: Encrypted): Promise<Answer> => baseService.update({ url: "mobileBanking/mpin", version: "cz/v1", body: { mpin } });

export const mobileMpinReset = ({ dashboard }: ComponentParams) =>
  viewModel({
    registration: reading(fetchRegistration),
    /** True once the user has asked to set a new MPIN. */
    initiated: false,
    mpin: "",
    again: "",
    fields: new ValidationTracker(),

    // Empties both entries, so that the MPIN doesn't stay in the model.
    closed() {
      this.mpin = "";
      this.again = "";
    },
    initiate() {
      this.initiated = true;
    },
    async update() {
      // The MPIN is encrypted before the request is built. If this or the request fails, the
      // confirmation isn't loaded.
      const [secret] = await encrypt(this.mpin);
      const transactionResponse = await resetMpin(secret);
      await dashboard.loadComponent("confirm-screen", { transactionResponse, transactionName: nls.tranName });
    },
  });
