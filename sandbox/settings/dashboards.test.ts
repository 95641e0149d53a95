/*
 * Tests through requests which dashboard users see, for templates that staff apply and for
 * dashboards that users design themselves. The helpers create a template and collect the IDs of
 * the pages that a user gets. Original pages have their module's name as the ID, so a name in an
 * expected list means that no template took effect.
 */
import { beforeEach, expect, test } from "vitest";
import { createBank } from "../bank";

const bank = createBank();
// All tests share one bank, so templates and mappings of one test would otherwise show up in the
// next.
beforeEach(() => bank.reset());

const links = { componentName: "quick-links", module: "dashboard", data: "{}", style: "col-l-6" };
const design = (dashboardName: string) => ({ dashboardName, layout: { layout: { large: [links], medium: [], small: [] } } });

/** Creates a template and returns its ID. */
async function template(
  staff: ReturnType<typeof bank.caller>,
  dashboardClass: string,
  dashboardClassValue: string,
  enterpriseRole = "retailuser",
): Promise<string> {
  const body = { ...design(`For ${dashboardClassValue}`), dashboardClass, dashboardClassValue, enterpriseRole };
  return (await staff("POST dashboards/", body)).body.dashboardId;
}

/** The IDs of the dashboards that a user finds on these pages. */
async function found(userName: string, ...modules: string[]): Promise<string[]> {
  const user = bank.caller(userName);
  // `Promise.all` keeps the order of the modules, so the IDs can be compared by position.
  const answers = await Promise.all(modules.map((module) => user(`GET dashboards/modules?class=MODULE&value=${module}`)));
  return answers.map(({ body }) => body.dashboardDTO.dashboardId);
}

test("an applied template is only shown on the pages that it was designed for", async () => {
  const staff = bank.caller("adminapprover");
  const apply = async (dashboardClass: string, value: string, userType?: string) => {
    const id = await template(staff, dashboardClass, value, userType);
    // The status 200 means that the mapping was made at once. A request that waits for approval
    // would answer with 202.
    expect((await staff(`GET dashboards/apply/${id}`)).status).toBe(200);
    return id;
  };
  const makers = await apply("APPLICATION_ROLE", "Maker", "corporateuser");
  const companies = await apply("USER_TYPE", "corporateuser", "corporateuser");
  const loans = await apply("MODULE", "loans");
  const mass = await apply("SEGMENT", "MASS");
  const everybody = await apply("USER_TYPE", "retailuser");
  // The loans template was made for retail users, so the maker still gets the original loans page.
  expect(await found("maker", "maker", "loans")).toEqual([makers, "loans"]);
  // The approver isn't a maker, so the template for all company users applies.
  expect(await found("approver", "checker")).toEqual([companies]);
  // On the home page, the segment's template wins over the one for the user type, although that
  // was applied later. The loans template doesn't spread to payments.
  expect(await found("retail", "home", "loans", "payments")).toEqual([mass, loans, "payments"]);
  await staff(`DELETE dashboards/${mass}`);
  // Without the segment's template, the one for the user type takes over. Asking for the
  // administrators' page gives a retail user the same dashboard as the home page.
  expect(await found("retail", "home", "adminmaker")).toEqual([everybody, everybody]);
});

test("a link or an image can't apply a template", async () => {
  expect((await bank.browser("adminapprover")("/pern/v1/dashboards/apply/1001")).status).toBe(403);
});

test("a viewer can only open the approvers' home page if they can approve, too", async () => {
  // The auditor can open the approvers' page but gets the viewers' page instead of the makers'
  // one.
  expect(await found("auditor", "viewer", "checker", "maker")).toEqual(["viewer", "checker", "viewer"]);
  expect(await found("viewer", "checker")).toEqual(["viewer"]);
});

test("a user's own dashboard replaces the home page until it's deleted, and no other user can open it", async () => {
  const retail = bank.caller("retail");
  const me = async () => (await retail("GET me")).body.dashboardResponse;
  const { dashboardId } = (await retail("POST dashboards/user", design("1"))).body;
  // The level says that the dashboard is the user's own, while its class still names the page that
  // it replaces.
  expect(await me()).toEqual({
    resolutionLevel: "CUSTOM",
    dashboardDTOs: [{ dashboardId, dashboardClass: "MODULE", dashboardClassValue: "home" }],
  });
  const { dashboardDTO } = (await retail("GET dashboards/modules?class=CUSTOM&value=home")).body;
  expect(dashboardDTO.layout.layout.large).toEqual([links]);
  const other = bank.caller("saver");
  // Another user gets a 404 for reading, changing and deleting alike, as if the dashboard didn't
  // exist.
  for (const [method, body] of [["GET"], ["PUT", design("2")], ["DELETE"]] as const)
    expect((await other(`${method} dashboards/user/${dashboardId}`, body)).status).toBe(404);
  await retail(`DELETE dashboards/user/${dashboardId}`);
  expect(await me()).toMatchObject({ resolutionLevel: "MODULE", dashboardDTOs: [{ dashboardId: "home" }] });
});

// Each row has a description, the user, the method, the address, the body and the expected status.
test.each([
  ["a customer who designs templates", "retail", "POST", "dashboards/", design("Mine"), 403],
  [
    "a dashboard without a widget for the desktop",
    "retail",
    "POST",
    "dashboards/user",
    { ...design("1"), layout: { layout: { large: [], medium: [links], small: [] } } },
    400,
  ],
  ["a dashboard class for a user's own dashboard", "retail", "POST", "dashboards/user", { ...design("1"), dashboardClass: "MODULE" }, 400],
  [
    "a customer's dashboard for a company's user",
    "adminapprover",
    "POST",
    "dashboards/mappings",
    { dashboardId: "1001", mappedType: "USER", mappedValue: "maker" },
    400,
  ],
  [
    "an unknown segment",
    "adminapprover",
    "POST",
    "dashboards/mappings",
    { dashboardId: "1001", mappedType: "SEGMENT", mappedValue: "NONE" },
    404,
  ],
])("the bank refuses %s", async (_, user, method, address, body, status) => {
  expect((await bank.caller(user)(`${method} ${address}`, body)).status).toBe(status);
});
