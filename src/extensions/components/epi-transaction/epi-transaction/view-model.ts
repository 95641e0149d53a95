import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { getDate } from "@/base-models/dates";
import { format, formatCurrency, formatDate, joinTexts } from "@/base-models/formatters";
import { rounded, sumOf } from "@/base-models/money";
import { askUser, withdrawQuestions } from "@/base-models/questions";
import { FailedCall } from "@/base-models/request";
import { isBarred, objectionTo } from "@/components/external-payment/payment";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { leaveFor, signOut } from "@/framework/session/sign-out";
import type { Account } from "@/records/accounts";
import { findBranch } from "@/records/branches";
import { type Ended, endingOf, fetchMerchantRequest, initiatePayment, merchantAddress, verifyPayment } from "@/records/merchants";
import { rupee } from "@/resources/bank";
import { nls } from "../epi-transaction.texts";
import { layoutOf, type Payment } from "../layouts";
import {
  type AskedPayment,
  type Coupon,
  type CouponOffer,
  fetchCouponOffer,
  type MerchantRequest,
  readMerchant,
  savePreference,
  verifyCoupon,
} from "../payment";

const fieldOf = ({ freeFieldList = [] }: MerchantRequest, name: string) =>
  freeFieldList.find(({ reqFieldName }) => reqFieldName === name)?.value || undefined;

/** The name of the text for each outcome. */
const outcomes = { SUCCESS: "successful", CANCELLED: "cancelled", PENDING: "waiting" } as const;

/** Tax offices send these as free fields, but the page shows them separately. */
const ofTaxes = ["fldClientCode", "fldDatTimeTxn", "fldTxnScAmt"];

/** Converts a merchant's request into the form that all layouts can show. */
export function paymentOf(asked: AskedPayment): Payment {
  if ("externalTransferTxnResponse" in asked) {
    const {
      merchantCode,
      transactionAmount: amount,
      serviceCharges,
      walletMobileNo: mobile,
    } = asked.externalTransferTxnResponse.transferDetails;
    const total = rounded(sumOf([amount.amount, serviceCharges.amount], amount.currency), amount.currency);
    return {
      type: asked.merchantType,
      merchantCode,
      merchantReference: "",
      amount,
      serviceCharge: { ...amount, amount: serviceCharges.amount },
      total: { ...amount, amount: total },
      totalWithoutFurther: total,
      fields: [],
      wallet: { balance: asked.walletBalance, mobile, paymentId: asked.paymentId },
    };
  }
  const {
    merchantType: type,
    merchantCode,
    merchRefNbr: merchantReference,
    txnAmt = { amount: 0, currency: rupee },
    txnScAmt,
    freeFieldList = [],
  } = asked;
  const currency = type === "IRCTC" ? rupee : txnAmt.currency;
  // Some tax offices add a further charge, of which only the integer part counts.
  const further = type === "GBM" ? Math.max(0, Number.parseInt(fieldOf(asked, "fldTxnScAmt") ?? "0", 10) || 0) : 0;
  const total = sumOf([txnAmt.amount, txnScAmt.amount], currency);
  return {
    type,
    merchantCode,
    merchantReference,
    amount: txnAmt,
    serviceCharge: { amount: sumOf([txnScAmt.amount, further], currency), currency },
    total: { amount: sumOf([total, further], currency), currency },
    totalWithoutFurther: total,
    transactionDate: (type === "GBM" && fieldOf(asked, "fldDatTimeTxn")) || asked.fldDatTimeTxn,
    clientCode: fieldOf(asked, "fldClientCode"),
    remarks: type === "EMITRA" ? freeFieldList[1]?.value : undefined,
    fields: type === "GBM" ? freeFieldList.filter(({ reqFieldName }) => !ofTaxes.includes(reqFieldName)) : freeFieldList,
    challan: asked.merchantChallanURL,
    account: asked.debitAccountId && { id: asked.debitAccountId },
  };
}

export const paying = ({ params: { epiRefId = "", again }, dashboard }: ComponentParams<{ epiRefId?: string; again?: boolean }>) =>
  viewModel({
    epiRefId,
    /** True if the maker pays a request that an approver has sent back. The maker has opened it in the app, and stays here afterwards. */
    again,
    request: reading(async () => {
      const payment = await fetchMerchantRequest<AskedPayment>(epiRefId);
      return { asked: payment, ...paymentOf(payment) };
    }),
    step: "stp1" as "stp1" | "stp2" | "end",
    account: null as Account | null,
    accepted: "",
    paymentId: "",
    /** The merchant's page to which the customer returns. */
    redirectionURL: "",
    outcome: "",
    /** Details that the bank has added to the merchant's request in the meantime, such as a coupon or the outcome. */
    known: {} as Partial<Payment>,
    offer: undefined as CouponOffer | undefined,
    couponSelected: null as Coupon | null,
    skipCoupon: false,
    /** True if the user has ticked "Disable coupons …" or, if coupons are disabled, "Enable coupons …". */
    changeOffer: false,

    get payment(): Payment | undefined {
      const { value } = this.request;
      if (!value) return undefined;
      const { asked, ...payment } = value;
      const charge =
        "listAccountAndSC" in asked
          ? asked.listAccountAndSC?.find(({ account }) => account.value === this.account?.id.value)?.paymentGatewayCharges
          : undefined;
      const charged = charge && {
        serviceCharge: { ...payment.amount, amount: charge.amount },
        total: { ...payment.amount, amount: sumOf([payment.amount.amount, charge.amount], payment.amount.currency) },
      };
      return { ...payment, ...charged, account: this.account ?? payment.account, ...this.known };
    },

    async opened() {
      if (!epiRefId) return;
      await this.request.readValue();
      const { payment } = this;
      if (!payment) return;
      const { asked } = this.request.value!;
      if (asked.end) return this.end(asked);
      dashboard.headerName = layoutOf(payment).heading ?? nls.epiHeader;
      if (this.isBarred) return;
      if (payment.wallet) {
        this.review(); // there is no account to choose
        return this.getMerchantInfo(payment.wallet.paymentId);
      }
      if (["IRCTC", "RJIO", "EMITRA"].includes(payment.type)) this.offer = await unlessFailed(() => fetchCouponOffer(payment.merchantCode));
    },

    order(status?: "CAN") {
      const { asked, merchantCode, amount, serviceCharge, remarks = "" } = this.request.value!;
      // A tax office's further charge is shown as part of the service charge, but doesn't belong to the order.
      const serviceCharges = { amount: "txnScAmt" in asked ? asked.txnScAmt.amount : serviceCharge.amount };
      return {
        epiRefId: this.epiRefId,
        transferDetails: {
          merchantCode,
          transactionAmount: amount,
          serviceCharges,
          debitAccountId: { value: this.account?.id.value ?? "" },
          partyId: dashboard.userData.userProfile?.partyId.value ?? "",
          remark: remarks,
          ...(status && { status }),
        },
      };
    },

    review(): void {
      this.step = "stp2";
      dashboard.headerName = nls.review;
      dashboard.headerCaption = formatDate(getDate("DATE_TIME"), "epiHeaderTimeStampFormat");
    },
    /**
     * Sends the order to the bank, and opens the review if the chosen account can pay it. If the order has already ended, its outcome is
     * shown.
     */
    async verify(): Promise<void> {
      const answer = await initiatePayment(this.order());
      if (answer.end) return this.end(answer);
      this.redirectionURL = merchantAddress(answer) ?? "";
      await this.getMerchantInfo(answer.paymentId);
    },
    async getMerchantInfo(paymentId: string): Promise<void> {
      this.paymentId = paymentId;
      await readMerchant(paymentId);
      const { couponSelected: chosen, request } = this;
      const coupon = chosen && !this.skipCoupon ? await verifyCoupon(request.value!.merchantReference, chosen.publicId) : undefined;
      const branchCode = request.value!.merchantCode === "TOLV_UPCT" && this.account?.branchCode; // its receipt names the branch
      const branch = await findBranch(branchCode || undefined);
      this.known = { coupon, branch: joinTexts([branch?.branchName, branchCode]) };
      this.review();
      await this.keepPreference();
    },
    async keepPreference(): Promise<void> {
      const { offer, changeOffer } = this;
      if (!offer?.couponEnabledForMerchant) return;
      const { userName: userid = "", partyId } = dashboard.userData.userProfile ?? {};
      const enablecoupon = offer.couponEnabledForUser !== changeOffer;
      const preference = { enablecoupon, userid, customerid: partyId?.value ?? "", epiRefid: this.epiRefId };
      const answer = await unlessFailed(() => savePreference(preference));
      if (answer) this.epiRefId = answer.epiRefid;
    },
    edit(): void {
      this.step = "stp1";
      this.outcome = "";
      dashboard.headerName = layoutOf(this.payment!).heading ?? nls.epiHeader;
      dashboard.headerCaption = null;
    },
    async confirmPayment(): Promise<void> {
      this.outcome = "";
      const { epiRefId, paymentId } = this;
      const { merchantCode } = this.request.value!;
      try {
        this.end(endingOf(await verifyPayment(paymentId, { merchantCode }, epiRefId), "SUCCESS"));
      } catch (failed) {
        // The customer has cancelled the authorisation.
        const isRefused = failed instanceof FailedCall && !failed.mayBeDone && failed.statusText !== "abort";
        if (isRefused) this.outcome = format(nls.failed, { reason: failed.message });
        throw failed;
      }
    },
    getConfirmScreenMsg(outcome: "successful" | "cancelled" | "waiting"): string {
      const { type, total } = this.payment!;
      if (outcome === "successful" && type === "GBM") return nls.taxAccepted;
      const { outcomes = nls } = layoutOf(this.payment!);
      return format(outcomes[outcome], { amount: formatCurrency(total.amount, total.currency) });
    },
    end(ended: Ended): void {
      withdrawQuestions(); // closes the question whether to cancel, as it's too late for that
      this.redirectionURL = merchantAddress(ended) ?? this.redirectionURL;
      this.known = {
        ...this.known,
        ...ended.transferStatus,
        ...(ended.end === "PENDING" && !ended.byAnother && { waits: { referenceNumber: ended.status?.referenceNumber } }),
      };
      this.outcome = ended.byAnother
        ? nls.byAnother[ended.end === "PENDING" ? "waiting" : "paid"]
        : this.getConfirmScreenMsg(outcomes[ended.end!]);
      this.step = "end";
      dashboard.headerName = nls.epiHeader;
      dashboard.headerCaption = null;
    },

    async userPaymentCancel(): Promise<void> {
      if (!(await askUser(nls.cancel, nls.cancelPayment, { yes: nls.yes, no: nls.no }))) return;
      const { epiRefId, paymentId, step } = this;
      const { merchantCode } = this.request.value!;
      const answer = await (step === "stp1"
        ? initiatePayment(this.order("CAN"))
        : verifyPayment(paymentId, { merchantCode, status: "CAN" }, epiRefId));
      this.end(endingOf(answer, "CANCELLED"));
    },

    get isBarred(): boolean {
      return isBarred(dashboard, this.request) && this.step !== "end";
    },
    /** Tells the merchant that the payment is cancelled, if possible, and returns the customer to the merchant. */
    async giveUp(): Promise<void> {
      const ended = this.request.value && (await unlessFailed(() => initiatePayment(this.order("CAN"))));
      this.redirectionURL = (ended && merchantAddress(ended)) ?? "";
      return this.redirect();
    },

    /** Logs the customer out and opens the merchant's page. */
    redirect(): Promise<void> {
      const { redirectionURL: address } = this;
      const wrapped = this.payment?.merchantCode === "IRCTC" ? `/pern/EPIRedirect.jsp?url=${encodeURIComponent(address)}` : address;
      return leaveFor(address && wrapped);
    },
    logout: (): Promise<void> => signOut(),
    goHome: (): void => void dashboard.switchModule(),

    /** Returns the reason why the payment can't be made from this account, if there is one. */
    objectionTo(account: Account): string | undefined {
      const { asked, total } = this.request.value!;
      if (account.currencyCode !== total.currency) return format(nls.otherCurrency, { currency: total.currency });
      return objectionTo(account, "merchRefNbr" in asked ? asked : {});
    },
    /** The reason why the payment can't be made at all, if there is one. */
    get objection(): string | undefined {
      const { payment } = this;
      if (!payment) return undefined;
      if (payment.total.amount <= 0) return nls.nsdl.noAmount;
      return this.suffBalance ? undefined : nls.insuffBalance;
    },
    get suffBalance(): boolean {
      const { wallet, total } = this.payment!;
      return !wallet || (wallet.balance?.amount ?? 0) >= rounded(total.amount, total.currency);
    },
  });

export type Paying = ReturnType<typeof paying>;
