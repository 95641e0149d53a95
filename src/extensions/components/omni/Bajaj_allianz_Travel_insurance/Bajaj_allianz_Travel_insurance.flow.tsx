import { premiumPages } from "@/base-models/constants/links";
import { getDate, readMoment } from "@/base-models/dates";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { insurance, type Quote } from "../insurance/insurance";
import { nls } from "../insurance/insurance.texts";
import { plans, plansFor } from "./plans";

const { travel: texts } = nls;
const areas = optionsOf(texts.areas);
const relations = optionsOf(texts.relations);
const genders = optionsOf(texts.genders);

interface Member {
  name: string;
  dob: string;
  passportNo: string;
  sex: string;
  relation: string;
}

/** Whole years since a birth. */
function getAge(birth: string): number {
  const [today, born] = [getDate(), readMoment(birth)];
  const before = today.getMonth() < born.getMonth() || (today.getMonth() === born.getMonth() && today.getDate() < born.getDate());
  return today.getFullYear() - born.getFullYear() - (before ? 1 : 0);
}

interface Premium {
  bajajTravelPremiumOutDTO: Quote;
}

export default insurance({
  resource: "bajajTravelInsurance",
  premiumPage: premiumPages.travel,
  texts,
  byAge: true,
  start: () => ({ plan: "", area: "", fromDate: "", toDate: "", passportNo: "", sex: "", assignee: "", members: [] as Member[] }),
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
        <TextField label={texts.passport} required validator="ALPHANUMERIC" maxLength={9} {...field(trip, "passportNo")} />
        <TextField label={texts.nominee} required validator="ALPHABETS_WITH_SPACE" maxLength={60} {...field(trip, "assignee")} />
        {trip.card === "2" && <SelectField label={texts.gender} required options={genders} {...field(trip, "sex")} />}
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
      {trip.card === "2" && (
        <FormSection heading={texts.members}>
          <RowsField
            label={texts.members}
            headed
            required
            most={6}
            create={(): Member => ({ name: "", dob: "", passportNo: "", sex: "", relation: "" })}
            summary={({ name }) => name}
            {...field(trip, "members")}
          >
            {(member) => (
              <>
                <TextField label={texts.memberName} required validator="ALPHABETS_WITH_SPACE" maxLength={60} {...field(member, "name")} />
                <BirthDateField label={nls.rows.birthDate} required {...field(member, "dob")} />
                <TextField label={texts.passport} required validator="ALPHANUMERIC" maxLength={9} {...field(member, "passportNo")} />
                <SelectField label={texts.gender} required options={genders} {...field(member, "sex")} />
                <SelectField label={texts.relation} required options={relations} {...field(member, "relation")} />
              </>
            )}
          </RowsField>
        </FormSection>
      )}
    </>
  ),
  proposal: ({ card, plan, area, fromDate, toDate, passportNo, sex, assignee, members }, { fullName, birthDate }) => {
    const self = { name: fullName, dob: birthDate, passportNo, sex, relation: "SELF" };
    const family = card === "2" ? [self, ...members] : [];
    return {
      familyFlag: card === "2" ? ("Y" as const) : ("N" as const),
      puwFlag: "",
      bajajTravelPremiumInputDTO: {
        specialDiscount: "",
        loadingAmount: "",
        toDate,
        travelPlan: plan,
        dateOfBirth: birthDate,
        fromDate,
        areaPlan: area,
        discount: "700055",
      },
      bajajTravelFamilyDetailsListDTO: {
        listBajajTravelFamilyDetailsDTO: family.map((one) => ({ ...one, assignee, age: getAge(one.dob), partnerID: "" })),
      },
    };
  },
  quoteOf: ({ bajajTravelPremiumOutDTO }: Premium, { fromDate, toDate }) => ({ ...bajajTravelPremiumOutDTO, fromDate, toDate }),
  rows: ({ card, plan, area, passportNo, assignee, members }) => [
    { label: texts.plan, value: plan },
    { label: texts.area, value: area, options: areas },
    { label: texts.passport, value: passportNo },
    { label: texts.nominee, value: assignee },
    { label: texts.members, value: card === "2" && members.map(({ name }) => name) },
  ],
});
