import { observable, observableRef } from "mobx";
import { nls } from "@/extensions/resources/nls/transfer-casa";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/account";
import { branchOptions, fetchBranch, fetchBranches, fetchCities } from "@/framework/elements/api/branches";
import { dependent } from "@/framework/elements/api/dependent";
import { addressLines } from "@/framework/elements/api/postal-address";
import type { ComponentParams } from "@/framework/screen";

export type TransferCasa = ReturnType<typeof transferCasa>;

export interface Transfer {
  accountId: Identifier;
  accountType?: string;
  city: string;
  branchCode: string;
  /** The branch with its address, a line each. */
  branch: string[];
}

const changeBranch = (accountId: Identifier, branchCode: string): Promise<Answer> =>
  baseService.add({ url: "transferSA", version: "cz/v1", data: JSON.stringify({ accountId, branchCode }) });

export const transferCasa = ({ dashboard }: ComponentParams) => {
  const place = observable({ city: "", branchCode: "" });
  return observable(
    {
      account: null as Account | null,
      place,
      choices: dependent(place, {
        city: fetchCities,
        branchCode: async ({ city }) => branchOptions(await fetchBranches(city)),
      }),

      opened() {
        dashboard.headerName = nls.transferCASA.heading;
      },
      async review() {
        const { account, place } = this;
        const branch = await fetchBranch(place.branchCode);
        const { postalAddress } = branch?.branchAddress ?? {};
        const data: Transfer = {
          accountId: account!.id,
          accountType: account!.ddaAccountType,
          ...place,
          branch: [place.branchCode, branch?.branchName ?? "", ...(postalAddress ? addressLines(postalAddress) : [])],
        };
        dashboard.loadComponent("review-transfer-casa", { data }, this);
      },
      confirm() {
        return changeBranch(this.account!.id, this.place.branchCode);
      },
    },
    { account: observableRef, place: false, choices: false },
    { autoBind: true },
  );
};
