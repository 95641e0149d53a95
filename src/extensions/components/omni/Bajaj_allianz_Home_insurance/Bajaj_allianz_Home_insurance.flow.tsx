/*
 * Configures the home insurance for a building, its contents or both. The card decides which
 * amounts the form asks for, and the same two tests decide which amounts enter the proposal. The
 * rows are then built from the proposal.
 */
import { premiumPages } from "@/base-models/constants/links";
import { getDate } from "@/base-models/dates";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { rupee } from "@/resources/bank";
import { insurance } from "../insurance/insurance";
import { nls } from "../insurance/insurance.texts";

const { home: texts } = nls;

/**
 * Both tests exclude only the opposite card, so a card that is neither BUILDING nor CONTENTS
 * covers both.
 */
const isBuilding = ({ card }: { card: string }) => card !== "CONTENTS";
const isContents = ({ card }: { card: string }) => card !== "BUILDING";

export default insurance({
  resource: "bajajHomeInsurance",
  premiumPage: premiumPages.home,
  texts,
  address: texts.address,
  byOccupation: true,
  // `null` means that no number has been entered yet; `proposal` relies on the required fields
  // having replaced it.
  initialValues: () => ({ building: null as number | null, contents: null as number | null, builtIn: null as number | null, fromDate: "" }),
  fields: (home) => (
    <FormSection>
      {isBuilding(home) && <AmountInput label={texts.building} required currency={rupee} {...field(home, "building")} />}
      {isContents(home) && <AmountInput label={texts.contents} required currency={rupee} {...field(home, "contents")} />}
      <NumberField label={texts.builtIn} required min={1850} max={getDate().getFullYear()} {...field(home, "builtIn")} />
      <DateField label={texts.begins} required min={getDate()} {...field(home, "fromDate")} />
    </FormSection>
  ),
  // An amount whose field is hidden isn't sent: for the card CONTENTS, `building` is undefined
  // even if the state still holds 2500000.
  proposal: (home, proposer) => ({
    product: home.card,
    ...proposer,
    building: isBuilding(home) ? home.building! : undefined,
    contents: isContents(home) ? home.contents! : undefined,
    builtIn: home.builtIn!,
    fromDate: home.fromDate,
  }),
  // An amount that isn't insured stays undefined instead of being wrapped as money.
  rows: (_, { building, contents, builtIn }) => [
    { label: texts.building, value: building && { amount: building, currency: rupee } },
    { label: texts.contents, value: contents && { amount: contents, currency: rupee } },
    { label: texts.builtIn, value: String(builtIn) },
  ],
});
