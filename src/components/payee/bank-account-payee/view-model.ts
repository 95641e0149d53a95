import { observable } from "mobx";
import { readForEntry } from "@/base-models/calls/read-for-entry";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { configuration } from "@/base-models/constants/constants";
import { emptyToNull } from "@/base-models/left-out";
import { FailedCall } from "@/base-models/request";
import type { Identifier } from "@/base-models/values";
import { acceptStored } from "@/framework/elements/api/fields/held";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { trackEntries } from "@/framework/elements/api/forms/entries";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { fetchGroupPicture, type PayeePlace, payeeSegments, uploadPayeeImage } from "@/records/payees";
import { nls } from "../bank-account-payee.texts";
import { creation, readPlacedPayee } from "../creation";
import { openReview } from "../payee-review";
import { checkAccount, fetchCheck } from "./model";
import { type AccountType, formOf, identityOf, newForm, type PayeeForm, payeeTypeOf, payloadOf } from "./payee-form";

const { payments: texts } = nls;

/** Errors in a name or an account, which the user can correct. If the payee can't be added for another reason, the form is emptied. */
const mendable = ["PERN_PY_0031", "PERN_PY_0024", "PERN_PY_0036"];

interface Params {
  /** A payee to edit. */
  payee?: PayeePlace;
  /** The group that a new payee joins, as another way to pay the same person. */
  groupId?: string;
  /** Details of a one-time beneficiary who was just paid and is now to be saved. */
  fromAdhoc?: Partial<PayeeForm>;
}

export function bankAccountPayee(component: ComponentParams<Params>) {
  const { params, dashboard } = component;
  const isCorporate = configuration.userSegment === "CORP";
  const tracker = new ValidationTracker();
  const { create, withdraw } = creation(params.groupId, (error) => {
    if (error instanceof FailedCall && !mendable.includes(error.serverMessage.code ?? "")) vm.beginAnew();
  });

  const vm = viewModel({
    tracker,
    known: readPlacedPayee(params.payee, (payee) => {
      const form = formOf(payee);
      Object.assign(vm.entered, form, { contentId: payee.contentId?.value ?? "", validated: identityOf(form) });
      acceptStored(vm.entered, vm.entered, true);
      vm.begin();
    }),
    isEdit: !!params.payee,
    ...trackEntries(
      component,
      observable(
        {
          ...newForm(params.fromAdhoc?.currentAccountType),
          ...params.fromAdhoc,
          /** ID of the photo that is stored at the bank. */
          contentId: "",
          /** The details that were validated, as combined by `identityOf`. Empty if none were. */
          validated: "",
        },
        {},
        { deep: false },
      ),
    ),
    remitter: null as Account | null,
    photo: [] as File[],
    /** The group's picture, which is shown if the payee has none. */
    groupPhoto: undefined as Identifier | undefined,
    /** Counts how often the form was emptied. Each time, its fields are rendered as new ones. */
    emptied: 0,
    /** The message in a dialog, which is open while there is one. */
    responseDisplay: "",
    withdraw,

    /** True if the bank can validate the payee. It can only validate accounts, not mobile numbers with an MMID. */
    get isCheckable(): boolean {
      return this.entered.currentAccountType !== "IMPS_MMID";
    },
    get proceed(): boolean {
      if (!this.isCheckable) return true;
      return !!this.entered.validated && this.entered.validated === identityOf(this.entered);
    },

    async opened() {
      dashboard.headerName = params.payee ? texts.editHeader : texts.addHeader;
      dashboard.cancelQuestion = { back: true };
      this.known.readOnce();
      const groupId = params.payee?.groupId ?? params.groupId;
      if (groupId && !isCorporate) this.groupPhoto = await unlessFailed(() => fetchGroupPicture(groupId));
    },
    beginAnew() {
      Object.assign(this.entered, newForm(this.entered.currentAccountType), { contentId: "", validated: "" });
      this.emptied++;
    },
    /** Changes the type of payee. This empties the form, except for the names and the access type. */
    chooseType(accountType: AccountType) {
      const { payeeName, payeeNickName, accessType } = this.entered;
      Object.assign(this.entered, newForm(accountType), { payeeName, payeeNickName, accessType });
    },

    async validate() {
      if (!(await tracker.check())) return;
      const ask = async () => {
        const { rrn, responseCode } = await checkAccount(this.remitter?.id.value ?? "", this.entered);
        return responseCode === "200" ? fetchCheck(rrn) : undefined;
      };
      await readForEntry(
        () => identityOf(this.entered),
        ask,
        (answer, identity) => {
          if (!answer) return;
          const { api_sts_msg: status, txn_sts_msg: reason = "" } = answer;
          this.entered.validated = status === "SUCCESS" ? identity : "";
          const { SUCCESS, FAILED, other } = texts.validation;
          this.responseDisplay = status === "SUCCESS" ? SUCCESS : status === "FAILED" ? `${FAILED} ${reason}` : other;
        },
      );
    },
    closeResponse() {
      this.responseDisplay = "";
    },

    async save() {
      if (!this.proceed) {
        this.responseDisplay = texts.validation.first;
        return;
      }
      const [photo] = this.photo;
      if (photo) {
        const contentId = await uploadPayeeImage(photo);
        if (!contentId) return;
        this.entered.contentId = contentId;
        this.photo = [];
      }
      const payload = emptyToNull(payloadOf(this.entered, this.entered.contentId, isCorporate));
      const place = params.payee ?? (await this.create(payload));
      await openReview(dashboard, `review-${payeeSegments[place.payeeType]}-payee`, place, this, params.payee && payload);
    },
    create(payload: object) {
      const { currentAccountType, payeeNickName, contentId } = this.entered;
      return create(payeeTypeOf(currentAccountType), payeeNickName, contentId, payload);
    },
  });
  return vm;
}
