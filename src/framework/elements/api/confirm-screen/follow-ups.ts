import { toJS } from "mobx";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import type { FollowUp } from "./confirmation";

const { actions } = confirmTexts.confirm;

export const accountDetails: FollowUp = {
  label: actions.goToAccountDetails,
  opens: "demand-deposit-details",
  onClick: ({ openTransaction }) => openTransaction("demand-deposit-details", "demand-deposits", "demandDeposit"),
};

/** Offers the certificate for a paperless deposit as a download. */
export const greenDeposit = (accountId: string): FollowUp => ({
  label: actions.greenCertDownload,
  onClick: async () => (await import("./green-certificate")).greenCertificate(accountId),
});

interface NewPayee {
  payeeData: object;
  payeeAccountTypeList?: object;
  limitPackage?: object;
  payeeLimitsMap?: object;
  imageUploadFlag?: boolean;
}

/** Offers to set the limits of a payee that was just added. */
export const setBeneLimit = (payee: NewPayee): FollowUp => ({
  label: actions.setPayeeLimits,
  opens: "payee-view-edit",
  onClick({ dashboard }) {
    dashboard.loadNamed("payee-view-edit", { ...toJS(payee), fromConfirmScreen: true });
  },
});
