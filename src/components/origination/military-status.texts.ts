/*
 * Provides the texts for the question about military service, for the date and reference number
 * that follow it, and for the rows that show the answers. `member`, `or` and `dependent` become
 * the lines of a single option, because both statements lead to the same answer, and `neither` is
 * the other option. The message for the reference number has to suit two cases, a missing number
 * and one with characters that aren't allowed.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("military-status", {
  militaryDisclosure: "Military Disclosure",
  militaryDisclosureText:
    "Federal law provides protections to active duty members of the Armed Forces and their dependents. To ensure that these protections are provided to eligible applicants, we require you to choose one of the following statements as applicable",
  selectMilitaryDisclosure: "Military Disclosures",
  /** The first option consists of two statements, either of which can be true. */
  member:
    "I am a regular or reserve member of the Army, Navy, Marine Corps, Air Force or Coast Guard, serving on active duty under a call or order that does not specify a period of 30 days or fewer.",
  or: "-- Or --",
  dependent:
    "I am a dependent of such a member: the spouse, a child under the age of eighteen, or a person for whom the member provided more than one half of the financial support for the 180 days before today.",
  neither: "I am neither a regular or reserve member of the Armed Forces on active duty nor a dependent of such a member.",
  armedForcesMember: "Active Duty Armed Forces Member / Dependent",
  scraDate: "SCRA Effective Date",
  scraRefNo: "SCRA Reference No.",
  messages: {
    scraDate: "Please enter a valid SCRA effective date",
    scraRefNo: "Please enter a valid SCRA Reference number",
  },
});
