/*
 * Configures the travel insurance, which treats a family's trip and a single traveller
 * differently. The form offers the plans of the chosen card and asks only a family for passports,
 * nominee, genders and members. `proposal` packs the trip and the insured people, none for a
 * single traveller, into two DTOs, and `quoteOf` flattens the answer into a quote. Without a
 * transaction ID in it, a single traveller gets a price but can't apply.
 */
import { premiumPages } from "@/base-models/constants/links";
import { getDate, parseDate } from "@/base-models/dates";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { coveredRows, Family, GenderField, type Member, newMember } from "../insurance/family";
import { insurance, type Quote } from "../insurance/insurance";
import { nls } from "../insurance/insurance.texts";
import { plans, plansFor } from "./plans";

const { travel: texts } = nls;
const areas = optionsOf(texts.areas);

interface Traveller extends Member {
  passportNo: string;
}

const PassportField = ({ of }: { of: { passportNo: string } }) => (
  <TextField label={texts.passport} required validator="ALPHANUMERIC" maxLength={9} {...field(of, "passportNo")} />
);

/** Returns the age in completed years. */
function getAge(birth: string): number {
  const [today, born] = [getDate(), parseDate(birth)];
  // True until this year's birthday. A traveller born on 1 Feb 2015 is 19 on 10 Jan 2035 (2035 -
  // 2015 - 1) and 20 from 1 Feb. For a birth on 29 Feb, the age rises on 1 Mar in years without
  // that day.
  const before = today.getMonth() < born.getMonth() || (today.getMonth() === born.getMonth() && today.getDate() < born.getDate());
  return today.getFullYear() - born.getFullYear() - (before ? 1 : 0);
}

/**
 * The answer nests the prices in a DTO, with the transaction ID beside it.
 */
interface Premium extends Pick<Quote, "transactionId"> {
  bajajTravelPremiumOutDTO: Pick<Quote, "totalPremium" | "basePremium" | "fullTermPremium" | "serviceTax">;
}

/** True for a family's trip. For a single traveller, the insurer is sent no name and only returns a price. */
const isFamily = ({ card }: { card: string }) => card === "2";

export default insurance({
  resource: "bajajTravelInsurance",
  premiumPage: premiumPages.travel,
  texts,
  // `passportNo` and `sex` are the proposer's own, as members carry theirs. `assignee` is the one
  // nominee for all the insured people.
  initialValues: () => ({
    plan: "",
    area: "",
    fromDate: "",
    toDate: "",
    passportNo: "",
    sex: "",
    assignee: "",
    members: [] as Traveller[],
  }),
  // The key gives each card a plan field of its own. The benefits are shown only if the plan
  // belongs to the current card, so a plan left over from the other card, or none at all, shows no
  // table.
  fields: (trip) => (
    <>
      <FormSection>
        <SelectField
          key={trip.card}
          label={texts.plan}
          required
          options={plansFor(trip.card).map((name) => ({ value: name, label: name }))}
          {...field(trip, "plan")}
        />
        <SelectField label={texts.area} required options={areas} {...field(trip, "area")} />
        <DateRange
          required
          names={[texts.fromDate, texts.toDate]}
          min={getDate()}
          from={field(trip, "fromDate")}
          to={field(trip, "toDate")}
        />
        {isFamily(trip) && (
          <>
            <PassportField of={trip} />
            <TextField label={texts.nominee} required validator="NAME" maxLength={60} {...field(trip, "assignee")} />
            <GenderField of={trip} />
          </>
        )}
      </FormSection>
      {plans[trip.plan]?.card === trip.card && (
        <Table
          label={trip.plan}
          rows={plans[trip.plan]!.benefits}
          columns={[
            { key: "benefits", label: texts.benefits },
            { key: "deductible", label: texts.deductible },
            { key: "limits", label: texts.limits },
          ]}
        />
      )}
      {isFamily(trip) && (
        <Family
          family={trip}
          create={(): Traveller => ({ ...newMember(), passportNo: "" })}
          more={(traveller) => <PassportField of={traveller} />}
        />
      )}
    </>
  ),
  proposal: (trip, { fullName, birthDate }) => {
    const self = { name: fullName, dob: birthDate, sex: trip.sex, relation: "SELF", passportNo: trip.passportNo };
    // What was entered about people is dropped for a single traveller, including the nominee, who
    // is sent with each person. The ages are counted on the day of the calculation.
    const family = isFamily(trip) ? [self, ...trip.members] : [];
    return {
      familyFlag: isFamily(trip) ? ("Y" as const) : ("N" as const),
      puwFlag: "",
      bajajTravelPremiumInputDTO: {
        specialDiscount: "",
        loadingAmount: "",
        toDate: trip.toDate,
        travelPlan: trip.plan,
        dateOfBirth: birthDate,
        fromDate: trip.fromDate,
        areaPlan: trip.area,
        discount: "700055",
      },
      bajajTravelFamilyDetailsListDTO: {
        listBajajTravelFamilyDetailsDTO: family.map((one) => ({ ...one, assignee: trip.assignee, age: getAge(one.dob), partnerID: "" })),
      },
    };
  },
  // A single traveller's transaction ID is dropped even if the insurer returns one, since the
  // proposal named nobody. An answer without the price DTO spreads to nothing, which leaves the
  // quote without a price.
  quoteOf: ({ bajajTravelPremiumOutDTO, transactionId }: Premium, trip) => ({
    ...bajajTravelPremiumOutDTO,
    transactionId: isFamily(trip) ? transactionId : undefined,
    fromDate: trip.fromDate,
    toDate: trip.toDate,
  }),
  // Built from the proposal. For a single traveller `family` is empty, so the name, the nominee
  // and the proposer's further details are undefined.
  rows: (_, { bajajTravelPremiumInputDTO: trip, bajajTravelFamilyDetailsListDTO: { listBajajTravelFamilyDetailsDTO: family } }) => [
    { label: nls.rows.name, value: family[0]?.name },
    { label: nls.rows.birthDate, value: trip.dateOfBirth },
    { label: texts.plan, value: trip.travelPlan },
    { label: texts.area, value: trip.areaPlan, options: areas },
    { label: texts.nominee, value: family[0]?.assignee },
    ...coveredRows(family),
  ],
});
