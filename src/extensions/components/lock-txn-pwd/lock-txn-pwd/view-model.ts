import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { encrypt } from "@/base-models/plugins/encrypt";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { fetchStatus } from "@/components/lock-txn-pwd/lock-txn-pwd/model";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "./texts";

/** The details of a debit card that prove the user's identity. */
interface DebitCard {
  cardNo: string;
  pin: string;
  /** Month and year: MMYY. */
  expiryDate: string;
}

const noCard: DebitCard = { cardNo: "", pin: "", expiryDate: "" };

/** Unlocks the user's transaction password. */
async function unlock({ pin: typed, ...card }: DebitCard): Promise<Answer> {
  // `card` is a copy of the other entries. The form is cleared if the user leaves during the encryption.
  const [pin] = await encrypt(typed);
  return baseService.update({ url: "transactionPassword/unlock", version: "cz/v1", body: { ...card, pin } });
}

export const lockPassword = ({ dashboard }: ComponentParams) =>
  viewModel({
    status: reading(fetchStatus),
    card: observable({ ...noCard }),

    closed() {
      Object.assign(this.card, noCard);
    },
    async unlock() {
      const transactionResponse = await unlock(this.card);
      await dashboard.loadComponent("confirm-screen", {
        transactionResponse,
        transactionName: nls.pageHeader,
        successMessage: nls.nowUnlocked,
      });
    },
  });
