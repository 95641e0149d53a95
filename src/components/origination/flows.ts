import { bidi, format, withLabel } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Applicant, Employment } from "@/records/applications";
import { nls as generic } from "@/resources/nls/origination-generic";
import { nls as names } from "./accordion-names.texts";
import type { Application } from "./application";

/** A stage of an application, or a section of one. */
export interface Stage {
  /** The component that shows it. */
  id: string;
  /** The component, where the product has one of its own. */
  component?: string;
  /** The component's, where that isn't "origination". */
  family?: string;
  /** Its heading among the accordion names. */
  name: string;
  /** The bank's own code of a section. */
  workflowId?: string;
  /** The part of an applicant's finances that a section asks for, such as "INCOME". It does so for an employment. */
  type?: string;
  /** The button that leaves it says "Review & Submit" in place of "Continue". */
  submit?: "revSubmit";
  /** The stage shows nothing: it is passed on the way, and not returned to. */
  silent?: boolean;
  /** The stage holds up none after it, whether or not anything was done there. */
  isComplete?: boolean;
  stages?: Stage[];
}

interface Flow {
  productDetails: { productName: string; productStages: Stage[] };
}

/** What each co-applicant fills in, too: sections for each of them, and stages that they also pass when they apply from their own place. */
export interface CoApplicantFlow {
  coApp: { id: string }[];
  stages: string[];
}

type Product = Pick<Application, "productClassName" | "productType" | "inPrincipleApproval">;

/** The name of a product's flow, such as "loans-personal-loan" or, before somebody has chosen what to buy, "loans-personal_loan-ipa". */
export function flowKey({ productClassName, productType, inPrincipleApproval }: Product): string {
  if (productClassName !== "LOANS") return productClassName.replaceAll("_", "-").toLowerCase();
  return `loans-${inPrincipleApproval ? `${productType}-ipa` : productType.replaceAll("_", "-")}`.toLowerCase();
}

/** A market's flows stand in a folder of their own. */
export const fetchFlow = (product: Product, folder = "flows"): Promise<Flow> =>
  baseService.fetchJSON({ url: `origination/${folder}/{productCode}` }, { productCode: flowKey(product) });

export const fetchCoApplicantFlow = (folder = "flows"): Promise<CoApplicantFlow> =>
  baseService.fetchJSON({ url: `origination/${folder}/co-app` });

/** The stages as they follow on each other. Those that only hold others aren't shown themselves. */
export const pagesOf = (stages: readonly Stage[]): Stage[] =>
  stages.flatMap((stage) => (stage.stages?.some((inner) => inner.stages) ? pagesOf(stage.stages) : [stage]));

/** A stage's heading. Where several apply, it says whose it is, and where somebody has several employments, to which it belongs. */
export function headingOf({ name }: Pick<Stage, "name">, application: Application, applicant?: Applicant, employment?: Employment): string {
  const entry = names[name as keyof typeof names] ?? name;
  const text = typeof entry === "string" ? entry : entry.name;
  const who = applicant && application.applicants.length > 1 ? whose(application, applicant) : "";
  const heading = format(text.includes("{applicant}") ? text : `${text} {applicant}`, { applicant: who, applicantName: "", index: "" });
  return withLabel(profileOf(applicant, employment), heading.trim());
}

/** Says to which of several employments finances belong. */
function profileOf({ employments = [] }: Partial<Applicant> = {}, employment?: Employment): string {
  const at = employments.findIndex(({ id }) => id === employment?.id);
  if (at < 0 || employments.length < 2) return "";
  const { name } = employments[at]!;
  return format(names.financialTemplate.name, { index: name ? bidi`${at + 1} (${name})` : at + 1 });
}

function whose({ applicants }: Application, applicant: Applicant): string {
  if (applicant.firstName) return format(names.applicantName, { name: format(generic.common.name, applicant) });
  return applicant === applicants[0] ? names.applicant : names.coApplicant;
}
