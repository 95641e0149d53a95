import { nls } from "../insurance/insurance.texts";

const { covered } = nls.travel;

/** A benefit of a plan, with the part that travellers pay themselves and the highest amount that is paid. */
interface Benefit {
  benefits: string;
  deductible: string;
  limits: string;
}

const benefit = (benefits: string, limits: string, deductible: string = covered.none): Benefit => ({ benefits, deductible, limits });

/** The plans by name, which is also how the insurer identifies them. */
export const plans: Record<string, { card: string; benefits: Benefit[] }> = {
  "Travel Prime Individual Gold 2 lakhs USD": {
    card: "1",
    benefits: [
      benefit(covered.medical, "USD 200,000", "USD 100"),
      benefit(covered.passport, "USD 250", "USD 25"),
      benefit(covered.delay, "USD 100", covered.hours),
      benefit(covered.baggage, "USD 1,000"),
    ],
  },
  "Travel Prime Family Silver USD 100000": {
    card: "2",
    benefits: [
      benefit(covered.familyMedical, "USD 100,000", "USD 100"),
      benefit(covered.passport, "USD 250", "USD 25"),
      benefit(covered.baggage, "USD 500"),
    ],
  },
  "Travel Prime Family Standard USD 50000": {
    card: "2",
    benefits: [benefit(covered.familyMedical, "USD 50,000", "USD 100"), benefit(covered.passport, "USD 200", "USD 25")],
  },
};

export const plansFor = (card: string): string[] => Object.keys(plans).filter((name) => plans[name]!.card === card);
