/*
 * Holds the texts of the pages that introduce an application, with the bank's name inserted when
 * the module loads. The groups `personal`, `vehicle` and `payday` share a structure from which the
 * page derives its layout: `lead` is the introduction, a key without a number is a heading, and
 * the same key with a number is a point below it. For example, `needed` is a heading with the
 * points `needed1` to `needed3`.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * Whoever renames a heading must rename its points as well, since a point without a matching
 * heading disappears from the page without an error. The numbers only tell the points apart: they
 * aren't displayed and don't sort anything, so the order of the lines is the order on the page.
 * The parts of `privacyText` are joined by spaces into one paragraph, so each needs its own full
 * stop. Limits such as 125,000 miles are mere wording here; changing them doesn't change any
 * check.
 */
export const nls = bundle("orientation-gamma", {
  existingCustomer: "Already a customer banking online with us?",
  existingCustomerPayday: "Already a customer?",
  alreadyACustomerText: "It's faster to apply if you are an existing customer because we already have your information",
  continueAsGuest: "Continue as Guest",
  startApplication: "Start Application",
  privacy: "All your details are private and secure.",
  privacyAndSecurityClick: "Click For Privacy & Security",
  privacyTitle: "Privacy & Security",
  privacyText: [
    `${bank.name} keeps your personal information private.`,
    "We don't sell or lease it to third parties unless you permit it or the law demands it, and send you promotions only if you ask for them.",
    "Physical, electronic and managerial safeguards protect it.",
  ].join(" "),
  patriotAct:
    "Federal law requires all financial institutions to obtain, verify and record information that identifies each person who opens an account.",
  whatThisMeans: "What this means for you",
  whatThisMeansText:
    "When you open an account, we ask for your name, address, date of birth and other information by which we can identify you. We may also ask to see your driver's license or other identifying documents.",
  /** The information before an application, by kind of loan. It consists of headings and their points. */
  personal: {
    lead: `Applying for a personal loan with ${bank.name} takes a few minutes. You can save your application and complete it later.`,
    eligibility: "Check your eligibility",
    eligibility1: "You must be a legal major",
    eligibility2: "You must be a resident of the country",
    eligibility3: "You must earn a regular income",
    needed: "What you'll need",
    needed1: "Personal and Contact details.",
    needed2: "Employment and Income details.",
    needed3: "Social Security Number of all applicants.",
  },
  vehicle: {
    lead: "Apply in 5 minutes or less with our easy and secure application. Get a same-day credit decision.",
    personalRequirements: "Personal Requirements",
    personalRequirements1:
      "You must be 18 or over (19 if you're in Alabama or Nebraska) and either a U.S. citizen or a resident alien (permanent or non-permanent) to apply for a car loan.",
    personalRequirements2: "You must Authorize the bank and or a credit bureau to investigate the information on the application.",
    youWillNeed: "You Will Need",
    youWillNeed1: "Social Security Number",
    youWillNeed2: "Driver's License, State ID or Military ID for each applicant",
    youWillNeed3: "Year, make and model of vehicle",
    youWillNeed4: "Estimated value",
    purchasingCar: "The car you're purchasing should",
    purchasingCar1: "Have fewer than 125,000 miles on it",
    purchasingCar2: "Have a clean title (no salvaged, rebuilt or brand-titled cars)",
    carShouldntBe: "And your car shouldn't be",
    carShouldntBe1: "Valued Less than $5000",
    carShouldntBe2: "More than 10 calendar years old",
    carShouldntBe3: "Commercial or used for commercial/business purposes",
    carShouldntBe4: "A grey market car",
  },
  payday: {
    lead: "Apply for a Payday Loan with us in just a few minutes",
    whatWeRequire: "We will require the following information from you :",
    whatWeRequire1: "Your personal information including identity proof and contact information",
    whatWeRequire2: "Your employment and income information",
    whatWeRequire3: "Your loan requirements",
    eligibility: "You will need to fulfill the following eligibility criteria :",
    eligibility1: "You must be a legal major",
    eligibility2: "A USA citizen or resident alien",
    eligibility3: "Earn a regular income",
    eligibility4: "Have an active savings or checking account",
  },
});
