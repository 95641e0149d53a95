import { observable } from "mobx";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { asEntered } from "@/framework/elements/api/forms/as-entered";
import { Progress } from "@/framework/elements/api/forms/progress";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchNominees } from "@/records/nominees";
import { fetchOwnParty } from "@/records/parties";
import { fillIn, newInvestmentAccount } from "./model";
import { nomineeChoice } from "./nominee-choice";
import { nls } from "./texts";

export const openInvestmentAccountTrain = ({ params, dashboard }: ComponentParams<{ noOfNomineesAllowed?: number }>) => {
  const openInvestmentAccountData = observable(newInvestmentAccount());
  return viewModel({
    noOfNomineesAllowed: params.noOfNomineesAllowed,
    openInvestmentAccountData,
    progress: new Progress(),
    /** The four steps, or one of the lists of additional details. */
    stage: "steps" as "steps" | AdditionalPart,
    /** The state of the question whether the customer wants to add details. It's asked once, after the last step. */
    question: "ahead" as "ahead" | "open" | "answered",
    nominee: nomineeChoice(openInvestmentAccountData),

    identificationTypes: reading(() => enumeration("identificationType")),
    genders: reading(() => enumeration("gender")),
    countries: reading(() => enumeration("country")),
    relationships: reading(() => enumeration("relationshipType")),
    documents: reading(() => enumeration("taxIdentificationDocType")),
    assetTypes: reading(() => enumeration("financialAsset")),
    liabilityTypes: reading(() => enumeration("financialLiabilityType")),
    frequencies: reading(() => enumeration("installmentRepaymentFrequency")),
    investmentTypes: reading(() => enumeration("investmentType")),
    nominees: reading(() => fetchNominees("CSA")),
    /**
     * True once the bank's data about the customer is filled in, or couldn't be read. The form isn't shown earlier, as the data would
     * replace entries.
     */
    begun: false,

    async opened() {
      dashboard.beforeBack = () => (this.progress.done.length ? nls.back : undefined);
      if (this.begun) return;
      const party = await unlessFailed(fetchOwnParty);
      if (party) await fillIn(this.openInvestmentAccountData, party);
      this.begun = true;
    },
    /** Copies a change of the name in the first step to the last step, unless another name was entered there. */
    renameRelative(spouseName: string, before: string) {
      const { fatcaDetails } = this.openInvestmentAccountData;
      if (!fatcaDetails.spouseName || fatcaDetails.spouseName === before) fatcaDetails.spouseName = spouseName;
    },
    /** Asks whether the customer wants to add details. Those who return from the review have already answered: the review opens again. */
    askForMore() {
      if (this.question === "answered") this.review();
      else this.question = "open";
    },
    stay() {
      this.question = "ahead";
    },
    show(stage: "steps" | AdditionalPart) {
      if (this.question === "open") this.question = "ahead";
      this.stage = stage;
    },
    review() {
      this.question = "answered";
      dashboard.loadComponent("investment-account-review", {}, asEntered(this));
    },
    /** Returns from the review to one of its sections. */
    edit(part: AccountPart) {
      this.stage = isStep(part) ? "steps" : part;
      if (isStep(part)) this.progress.current = part;
      dashboard.hideDetails();
    },
  });
};

const steps = ["personal", "contact", "nomination", "fatca"] as const;
export const additionalParts = ["assets", "liability", "investments", "relatives"] as const;

type StepPart = (typeof steps)[number];
export type AdditionalPart = (typeof additionalParts)[number];
export type AccountPart = StepPart | AdditionalPart;

const isStep = (part: AccountPart): part is StepPart => (steps as readonly string[]).includes(part);

export type OpeningViewModel = ReturnType<typeof openInvestmentAccountTrain>;
