import { stored } from "../../server/state";

export const purposes = [
  { code: "SAV", description: "Savings" },
  { code: "FAM", description: "Family maintenance" },
  { code: "OTH", description: "Others" },
];

/** The purposes that each type of payment offers. Types without an entry offer all of them. */
export const linkages = stored(() => [
  { taskCode: "PC_F_IT", purposeCode: "FAM" },
  { taskCode: "PC_F_IT", purposeCode: "OTH" },
]);

export function purposesOf(taskCode: string | null): typeof purposes {
  const linked = linkages.filter((one) => one.taskCode === taskCode).map(({ purposeCode }) => purposeCode);
  return linked.length ? purposes.filter(({ code }) => linked.includes(code)) : purposes;
}
