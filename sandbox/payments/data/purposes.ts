import { stored } from "../../server/state";

/** What a payment may be for. */
export const purposes = [
  { code: "SAV", description: "Savings" },
  { code: "FAM", description: "Family maintenance" },
  { code: "OTH", description: "Others" },
];

/** Which purposes belong to which payments. Payments without any may have all. */
export const linkages = stored(() => [
  { taskCode: "PC_F_IT", purposeCode: "FAM" },
  { taskCode: "PC_F_IT", purposeCode: "OTH" },
]);

export function purposesOf(taskCode: string | null): typeof purposes {
  const linked = linkages.filter((one) => one.taskCode === taskCode).map(({ purposeCode }) => purposeCode);
  return linked.length ? purposes.filter(({ code }) => linked.includes(code)) : purposes;
}
