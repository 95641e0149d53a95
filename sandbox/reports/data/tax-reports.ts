/*
 * Turns the tax declarations into rows for two reports. Both start from the same list, narrowed to
 * the parties that the request and the user allow, then filter it by their own parameters. One
 * dates a declaration by its submission, the other by its request, so the same period can give
 * different parties.
 */
import type { User } from "../../data/users";
import { type Asked, type Content, during, is, isOf, worded } from "./asked";
import { taxDeclarations } from "./tax-declarations";

const countryNames = new Intl.DisplayNames(["en"], { type: "region" });

const declarations = (asked: Asked, user: User) => {
  const isMeant = isOf(asked, user);
  return taxDeclarations.filter(({ party }) => isMeant(party.id.value));
};

/**
 * Pending declarations have no submission date and drop out before the period is tested. Residence
 * codes become English country names, so SG is shown as Singapore.
 */
export const complianceDeclaration: Content = (asked, user) =>
  declarations(asked, user)
    .filter(({ formType, submittedOn }) => submittedOn && is(formType, asked.formType) && during(asked, submittedOn))
    .map(({ party, formType, submittedOn, taxResidence }) => ({
      submittedOn,
      partyId: party.id.value,
      partyName: party.personalDetails.fullName,
      formType: worded(formType),
      taxResidence: taxResidence && countryNames.of(taxResidence),
    }));

export const complianceDeclarationStatus: Content = (asked, user) =>
  declarations(asked, user)
    .filter(({ status, requestedOn }) => is(status, asked.status) && during(asked, requestedOn))
    .map(({ party, formType, status, requestedOn, submittedOn }) => ({
      requestedOn,
      partyId: party.id.value,
      partyName: party.personalDetails.fullName,
      formType: worded(formType),
      status: worded(status),
      submittedOn,
    }));
