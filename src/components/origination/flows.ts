import { bidi, format, withLabel } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Applicant, Employment } from "@/records/applications";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls as names } from "./accordion-names.texts";
import type { Application } from "./application";

/** A stage of an application, or a section of one. */
export interface Stage {
  /** The component that shows it. */
  id: string;
  /** The component, if it isn't the one that `id` names. */
  component?: string;
  /** The component's family, if it isn't `origination`. */
  family?: string;
  /** The key of its heading in `accordion-names`. */
  name: string;
  /** The bank's own code of a section. */
  workflowId?: string;
  /** The category of financial details that a section asks for, e.g. `INCOME`. There is one such section for each employment. */
  type?: string;
  /** The button that leaves it says "Review & Submit" in place of "Continue". */
  submit?: "revSubmit";
  /** True if the stage shows nothing, but only sends something to the bank. Back skips it. */
  silent?: boolean;
  /** True if this stage never keeps the user from opening later ones, even if nothing was entered. */
  isComplete?: boolean;
  stages?: Stage[];
}

interface Flow {
  productDetails: { productName: string; productStages: Stage[] };
}

/**
 * The parts of a flow that concern co-applicants. `coApp` contains the sections that are filled in for each applicant, `stages` the stages
 * that co-applicants also see when they open the application themselves.
 */
export interface CoApplicantFlow {
  coApp: { id: string }[];
  stages: string[];
}

type Product = Pick<Application, "productClassName" | "productType" | "inPrincipleApproval">;

/**
 * Returns the name of a product's flow, e.g. `loans-personal-loan`. If the applicant hasn't chosen what to buy yet, it's
 * `loans-personal_loan-ipa`.
 */
export function flowKey({ productClassName, productType, inPrincipleApproval }: Product): string {
  if (productClassName !== "LOANS") return productClassName.replaceAll("_", "-").toLowerCase();
  return `loans-${inPrincipleApproval ? `${productType}-ipa` : productType.replaceAll("_", "-")}`.toLowerCase();
}

/** Reads a product's flow. Markets have their own in another folder. */
export const fetchFlow = (product: Product, folder = "flows"): Promise<Flow> =>
  baseService.fetchJSON({ url: `origination/${folder}/{productCode}` }, { productCode: flowKey(product) });

export const fetchCoApplicantFlow = (folder = "flows"): Promise<CoApplicantFlow> =>
  baseService.fetchJSON({ url: `origination/${folder}/co-app` });

/** Returns the stages in their order. Stages that only group others are replaced by these. */
export const pagesOf = (stages: readonly Stage[]): Stage[] =>
  stages.flatMap((stage) => (stage.stages?.some((inner) => inner.stages) ? pagesOf(stage.stages) : [stage]));

/** Returns a stage's heading. It names the applicant if several people apply, and the employment if the applicant has several. */
export function headingOf({ name }: Pick<Stage, "name">, application: Application, applicant?: Applicant, employment?: Employment): string {
  const entry = names[name as keyof typeof names] ?? name;
  const text = typeof entry === "string" ? entry : entry.name;
  const who = applicant && application.applicants.length > 1 ? whose(application, applicant) : "";
  const heading = format(text.includes("{applicant}") ? text : `${text} {applicant}`, { applicant: who, applicantName: "", index: "" });
  return withLabel(profileOf(applicant, employment), heading.trim());
}

/** Returns the label of the employment to which financial details belong. Empty if the applicant has only one. */
function profileOf({ employments = [] }: Partial<Applicant> = {}, employment?: Employment): string {
  const at = employments.findIndex(({ id }) => id === employment?.id);
  if (at < 0 || employments.length < 2) return "";
  const { name } = employments[at]!;
  return format(names.financialTemplate.name, { index: name ? bidi`${at + 1} (${name})` : at + 1 });
}

function whose({ applicants }: Application, applicant: Applicant): string {
  if (applicant.firstName) return format(names.applicantName, { name: format(origination.common.name, applicant) });
  return applicant === applicants[0] ? names.applicant : names.coApplicant;
}
