import { extendedStep, step } from "@/components/origination/step";
import beta from "@/lzn/beta/components/origination/contact-info/contact-info.screen";
import { TenureSince } from "../tenure-since/tenure-since";
import { fetchHousingCost, saveHousingCost } from "./housing-cost";
import { american } from "./settings";

const rules = extendedStep(beta, { settings: { ...american, Since: TenureSince, housingCost: true } });

/** What a home costs is kept among the applicant's finances. */
export default step({
  ...rules,
  async read(about) {
    const [contact, cost] = await Promise.all([rules.read!(about), fetchHousingCost(about)]);
    return contact && { ...contact, residence: { ...contact.residence!, ...cost } };
  },
  async save(contact, about) {
    const { residence } = contact;
    const home = { ...residence, monthlyRent: null, monthlyMortgage: null };
    await rules.save!({ ...contact, residence: home }, about);
    residence.addressId = home.addressId;
    await saveHousingCost(residence, about, about.application.currency);
  },
});
