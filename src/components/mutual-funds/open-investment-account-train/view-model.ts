import { observable } from "mobx";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { openRowsOf } from "@/framework/elements/api/fields/open-rows";
import { Progress } from "@/framework/elements/api/forms/progress";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchOwnParty } from "@/records/parties";
import { fetchNominees, fillIn, getData, isUnnamed, type KnownNominee, type NewNominee } from "./model";
import { nls } from "./texts";

export const openInvestmentAccountTrain = ({ params, dashboard }: ComponentParams<{ noOfNomineesAllowed?: number }>) =>
  viewModel({
    noOfNomineesAllowed: params.noOfNomineesAllowed,
    openInvestmentAccountData: observable(getData()),
    progress: new Progress(),
    /** What the customer may add about his finances; none of it while the steps are shown. */
    additional: null as AdditionalPart | null,
    asksForMore: false,
    answered: false,
    entry: observable({ nomineeType: "NEW" as "NEW" | "EXISTING" }),
    /** Chosen among the known ones, to be completed. `picks` tells one choice from the next. */
    picked: null as KnownNominee | null,
    picks: 0,
    /** One of them is being completed: another choice would take its place. */
    naming: false,

    identificationTypes: reading(() => enumeration("identificationType")),
    genders: reading(() => enumeration("gender")),
    countries: reading(() => enumeration("country")),
    relationships: reading(() => enumeration("relationshipType")),
    documents: reading(() => enumeration("taxIdentificationDocType")),
    assetTypes: reading(() => enumeration("financialAsset")),
    liabilityTypes: reading(() => enumeration("financialLiabilityType")),
    frequencies: reading(() => enumeration("installmentRepaymentFrequency")),
    investmentTypes: reading(() => enumeration("investmentType")),
    nominees: reading(fetchNominees),
    /** What the bank knows of the customer has arrived, or won't: the form waits for it, as it would replace what was typed. */
    begun: false,
    /** The spouse or father as he was named last in the first step. */
    relative: "",

    async opened() {
      dashboard.beforeBack = () => (this.progress.done.length ? nls.back : undefined);
      if (this.begun) return;
      const known = await unlessFailed(fetchOwnParty);
      if (known) fillIn(this.openInvestmentAccountData, known);
      this.begun = true;
    },
    /** Nobody is named yet in a section that is still empty: it makes room for a known nominee. */
    sourceChanged() {
      const open = openRowsOf(this.openInvestmentAccountData);
      if (open.has("nominees") && isUnnamed(open.get("nominees")!.row as NewNominee)) open.delete("nominees");
    },
    pick(nominee: KnownNominee) {
      this.picked = nominee;
      this.picks++;
    },
    taken() {
      this.picked = null;
    },
    /** Whoever is named in the first step is meant in the last one, too, unless somebody else was entered there. */
    keepPersonal() {
      const { personalDetails, fatcaDetails } = this.openInvestmentAccountData;
      if (!fatcaDetails.spouseName || fatcaDetails.spouseName === this.relative) fatcaDetails.spouseName = personalDetails.spouseName;
      this.relative = personalDetails.spouseName;
    },
    /** Whoever comes back from the review has answered already. */
    askForMore() {
      if (this.answered) this.review();
      else this.asksForMore = true;
    },
    stay() {
      this.asksForMore = false;
    },
    showAdditional(part: AdditionalPart | null) {
      this.asksForMore = false;
      this.additional = part;
    },
    review() {
      this.asksForMore = false;
      this.answered = true;
      dashboard.loadComponent("investment-account-review", {}, this);
    },
    /** Leads back from the review into one of its sections. */
    edit(part: AccountPart) {
      if (isStep(part)) {
        this.additional = null;
        this.progress.current = part;
      } else this.additional = part;
      dashboard.hideDetails();
    },
  });

const steps = ["personal", "contact", "nomination", "fatca"] as const;
export const additionalParts = ["assets", "liability", "investments", "relatives"] as const;

type StepPart = (typeof steps)[number];
export type AdditionalPart = (typeof additionalParts)[number];
export type AccountPart = StepPart | AdditionalPart;

const isStep = (part: AccountPart): part is StepPart => (steps as readonly string[]).includes(part);

export type OpeningViewModel = ReturnType<typeof openInvestmentAccountTrain>;
