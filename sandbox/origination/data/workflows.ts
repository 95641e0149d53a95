/*
 * Defines which sections an application goes through for each product, and in what order. A
 * compact table lists the step ids per product as text separated by spaces, and steps expands each
 * list with descriptions and weights. The result is kept through stored and looked up either by
 * product or by workflowId.
 */
import type { ApplicationWorkflow, ApplicationWorkflowStep } from "@/records/applications";
import { findOrRefuse } from "../../server/records";
import { stored } from "../../server/state";

/** The order of the sections in applications for a product. */
export interface Workflow extends ApplicationWorkflow {
  productClass: string;
  /**
   * Absent for products without subclasses. workflowsOf treats that the same as an empty one.
   */
  productSubClass?: string;
  productName: string;
  head: { steps: ApplicationWorkflowStep[] };
  /**
   * The body has one level more than head and tail, since its steps are grouped. The table below
   * puts them all in a single group.
   */
  body: { steps: { steps: ApplicationWorkflowStep[] }[] };
  tail: { steps: ApplicationWorkflowStep[] };
}

/**
 * Each id used in the table of workflows needs an entry here, or steps throws when it unpacks the
 * missing one.
 */
const descriptions: Record<string, [description: string, weight: number]> = {
  requirements: ["Requirements", 1],
  "vehicle-info": ["Vehicle Information", 1],
  PERINF: ["Primary Information", 1],
  IDINF: ["Proof of Identity", 1],
  CONINF: ["Contact Information", 1],
  EMPINF: ["Employment Information", 1],
  "account-holder": ["Features", 2],
  "account-funding": ["Fund Your Account", 2],
  "income-info": ["Income", 2],
  "expense-info": ["Expenses", 2],
  "assets-info": ["Assets", 2],
  "liabilities-info": ["Liabilities", 2],
  offers: ["Offers", 3],
  "document-upload": ["Upload Documents", 3],
  review: ["Review", 3],
};

const steps = (ids: string): ApplicationWorkflowStep[] =>
  ids.split(" ").map((id, at) => {
    const [description, uiWeightage] = descriptions[id]!;
    // Numbering starts at 1 in each section, so a sequenceId is unique only within its own head,
    // body group or tail.
    return { id, description, sequenceId: at + 1, uiWeightage };
  });

/**
 * Ids are separated by single spaces, because steps splits on exactly one.
 */
const person = "IDINF CONINF EMPINF";
const finances = "income-info expense-info assets-info liabilities-info";

/**
 * The workflowId comes from the position in the table: the first row is WF101 and the sixth WF106.
 * A row inserted in between would shift the ids of those after it, so add new rows at the end. An
 * empty subclass is left out of the record.
 */
export const workflows = stored((): Workflow[] =>
  (
    [
      ["CASA", "SAVINGS", "Savings Account", "PERINF", `${person} account-holder account-funding`, "document-upload review"],
      ["CASA", "CHECKING", "Checking Account", "PERINF", `${person} account-holder account-funding`, "document-upload review"],
      ["TERM_DEPOSITS", "", "Term Deposit", "requirements PERINF", "IDINF CONINF account-funding", "document-upload review"],
      ["CREDIT_CARD", "", "Credit Card", "PERINF", `${person} ${finances}`, "document-upload review"],
      ["LOANS", "AUTOMOBILE", "Auto Loan", "requirements vehicle-info PERINF", `${person} ${finances}`, "offers document-upload review"],
      ["LOANS", "PERSONAL_LOAN", "Personal Loan", "requirements PERINF", `${person} ${finances}`, "offers document-upload review"],
    ] as const
  ).map(([productClass, productSubClass, productName, head, body, tail], at) => ({
    workflowId: `WF${101 + at}`,
    productClass,
    ...(productSubClass && { productSubClass }),
    productName,
    defaultWorkflow: true,
    activeStatus: true,
    head: { steps: steps(head) },
    body: { steps: [{ steps: steps(body) }] },
    tail: { steps: steps(tail) },
  })),
);

/** A product's default flow, followed by its custom flow if it has one. */
export const workflowsOf = (productClass: string, productSubClass = ""): Workflow[] =>
  workflows.filter((flow) => flow.productClass === productClass && (flow.productSubClass ?? "") === productSubClass);

/**
 * An unknown id is refused, whereas workflowsOf gives an empty list if nothing matches.
 */
export const workflowOf = (id: string): Workflow => findOrRefuse(workflows, id, "workflowId");
