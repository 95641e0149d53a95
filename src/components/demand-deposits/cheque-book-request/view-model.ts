import { observable, observableRef, toJS } from "mobx";
import type { Answer } from "@/framework/base-models/request";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/account";
import type { Enumerated } from "@/framework/elements/api/enumeration";
import type { Option } from "@/framework/elements/api/options";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/cheque-book-request";
import { type ChequeBookDetails, fetchChequeBookType, getNewModel, getNumberOfLeavesList, requestChequeBook } from "./model";

export type ChequeBookRequest = ReturnType<ReturnType<typeof chequeBookRequest>>;

/** What differs between the layers. */
export interface Layer {
  /** The sizes of book to choose from for an account, by their number of leaves. */
  leaves(account: Account): Promise<readonly Option[]>;
  send(details: ChequeBookDetails): Promise<Answer>;
  start?: () => Partial<ChequeBookDetails>;
  /** The customer confirms to know where the book goes. */
  check?: boolean;
}

export const base: Layer = {
  async leaves() {
    const sizes = await getNumberOfLeavesList();
    return sizes.map(({ code, description }) => ({ value: code, label: description }));
  },
  send: requestChequeBook,
};

export const chequeBookRequest =
  (layer: Layer) =>
  ({ dashboard, params }: ComponentParams<{ id?: Identifier }>) =>
    observable(
      {
        id: params.id,
        chequeBookDetails: { ...getNewModel(), ...layer.start?.() },
        account: null as Account | null,
        chqLeaves: [] as readonly Option[] | undefined,
        types: undefined as readonly Enumerated[] | undefined,
        /** The box is ticked; where there is none it counts as such. */
        check: !layer.check,
        withCheck: !!layer.check,

        async opened() {
          dashboard.headerName = nls.header;
          this.types ??= await fetchChequeBookType();
        },
        async selectAccount(account: Account | null) {
          this.account = account;
          this.chequeBookDetails.noOfChequeLeaves = "";
          this.chqLeaves = account ? undefined : [];
          if (!account) return;
          Object.assign(this.chequeBookDetails, { accountId: account.id, currency: account.currencyCode });
          const leaves = await layer.leaves(account).catch(() => []); // the user has read the server's message already
          if (this.account === account) this.chqLeaves = leaves; // else another was chosen meanwhile
        },
        selectType(code: string) {
          const description = this.types?.find((type) => type.code === code)?.description ?? "";
          this.chequeBookDetails.chequeBookTypeList = [
            { stockCode: code, stockCurrency: this.chequeBookDetails.currency, stockDescription: description },
          ];
        },
        review() {
          dashboard.loadComponent(
            "review-cheque-book-request",
            { data: { ...toJS(this.chequeBookDetails), accountName: this.account!.partyName } },
            this,
          );
        },
        confirm() {
          const { chequeBookDetails: details, account } = this;
          const delivery = details.chequeDeliveryDetailsDTO;
          return layer.send({
            ...details,
            chequeDeliveryDetailsDTO: { ...delivery, branchCode: delivery.branchCode || (account!.branchCode ?? "") },
          });
        },
      },
      { account: observableRef, chqLeaves: observableRef, types: observableRef },
      { autoBind: true },
    );
