/*
 * Fetches the customer's advisors and lists each with role, name and, where known, links to call
 * or write. If there are none, it shows the bank's help desk instead. The helpers turn an
 * advisor's data into the shown name and a number that can be dialled. Role and name together form
 * the React key, so they have to differ between advisors.
 */
import { Anchor, Stack, Text } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { fetchList } from "@/base-models/service-base";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { bank } from "@/resources/bank";
import { nls } from "./texts";

/**
 * An advisor as the service sends it. The phone number and the email address are optional, and the
 * view leaves out the link for a missing one.
 */
interface Advisor {
  /**
   * Has to be a key of the texts, as the role's name is looked up with it. A new type needs a text
   * there, or its line stays empty.
   */
  advisorType: keyof typeof nls.serviceAdvisorType;
  firstName: string;
  middleName?: string;
  lastName: string;
  phone?: { areaCode: string; number: string };
  /**
   * Encoded for the `mailto:` link, so that a character such as `?` can't begin a list of mail
   * headers. The `%40` that this makes of the at sign is then turned back.
   */
  emailId?: string;
}

const fetchAdvisors = (): Promise<readonly Advisor[]> =>
  fetchList("advisors", {
    url: "me/advisors",
    mockedUrl: "design-dashboard/data/dashboard/service-advisors",
  });

/**
 * A missing or empty middle name selects the shorter pattern, as the longer one would leave a gap
 * between the names.
 */
const nameOf = ({ firstName, middleName, lastName }: Advisor) =>
  format(middleName ? nls.fullName : nls.fullNameWithoutMiddleName, { firstName, middleName, lastName });

/**
 * Keeps only digits and plus signs for the `tel:` link, while the page shows the number with its
 * own punctuation. Example: area code "+91 22" and number "555-01" give "+912255501".
 */
const digitsOf = ({ areaCode, number }: NonNullable<Advisor["phone"]>) => `${areaCode}${number}`.replace(/[^\d+]/g, "");

/** The customer's advisors at the bank, with their contact details. */
export default screen(
  () => ({ advisors: reading(fetchAdvisors) }),
  ({ advisors }) => (
    <PageSection heading={nls.advisorHeading}>
      <Loaded reading={advisors}>
        {(all) =>
          all.length ? (
            <Stack component="ul" p={0} m={0} style={{ listStyle: "none" }} aria-label={nls.advisorList}>
              {all.map((advisor) => (
                <li key={`${advisor.advisorType} ${nameOf(advisor)}`}>
                  <Text size="sm">{nls.serviceAdvisorType[advisor.advisorType]}</Text>
                  <Text fw={600}>{nameOf(advisor)}</Text>
                  {advisor.phone && (
                    <div>
                      <Anchor href={`tel:${digitsOf(advisor.phone)}`} title={nls.call}>
                        {format(nls.contactNumber, advisor.phone)}
                      </Anchor>
                    </div>
                  )}
                  {advisor.emailId && (
                    <Anchor
                      href={`mailto:${encodeURIComponent(advisor.emailId).replace("%40", "@")}`}
                      title={format(nls.emailTitle, { address: advisor.emailId })}
                    >
                      {advisor.emailId}
                    </Anchor>
                  )}
                </li>
              ))}
            </Stack>
          ) : (
            <>
              <p style={{ whiteSpace: "pre-line" }}>{nls.info}</p>
              <Anchor href={bank.helpDeskLink} title={nls.call}>
                {nls.bankContact}
              </Anchor>
            </>
          )
        }
      </Loaded>
    </PageSection>
  ),
  { reads: "advisors" },
);
