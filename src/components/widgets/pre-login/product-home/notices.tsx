/*
 * Shows the bank's announcements: a few points that are always visible, further notes in an
 * accordion, and two rows of buttons. A button passes the name of a setting, not an address, to
 * `openPortal`. The keys of `information` and `guides` must therefore match the settings, and
 * their order is that of the buttons.
 */
import { Accordion, Group, List } from "@mantine/core";
import { openPortal } from "@/base-models/portal";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { nls as staff } from "@/resources/nls/staff-notes";
import { nls } from "./texts";

/** The labels of the links, by the setting that contains the address. */
const information = {
  FACILITIES_URL: nls.infoButton.first,
  USER_GUIDELINES_URL: nls.infoButton.second,
  QUICK_LINKS_URL: nls.infoButton.third,
  FAQ_URL: nls.infoButton.fourth,
  PFMS_LOGIN_URL: nls.pfmsLogin,
};
/**
 * Works like `information`, but its buttons form a second, less prominent row.
 */
const guides = {
  MERGED_BANK_GUIDE_URL: nls.linkETolv,
  FRAUDS_GUIDE_URL: nls.linkFrauds,
  LOGIN_PASSWORD_GUIDE_URL: nls.linksLoginpwd,
};

/**
 * Notes from the bundle shared with other texts for staff; they fill the accordion in this order.
 */
const { note1, note2, note3, note4, note5, note6 } = staff;

/**
 * A list of plain texts. Each text is also the React key of its item, so the texts of one list
 * have to differ from each other.
 */
const Points = ({ texts }: { texts: string[] }) => (
  <List spacing="xs">
    {texts.map((text) => (
      <List.Item key={text}>{text}</List.Item>
    ))}
  </List>
);

/** The bank's announcements for everybody, with links to more information. */
export const Notices = () => (
  <PageSection heading={staff.important}>
    <Points texts={[nls.marque1, nls.marque2, nls.marque3, nls.marque4]} />
    <Accordion my="md">
      <Accordion.Item value="credentials">
        <Accordion.Control>
          <strong>{nls.imp}</strong>
        </Accordion.Control>
        <Accordion.Panel>
          <Points texts={[note1, note2, note3, note4, note5, note6]} />
        </Accordion.Panel>
      </Accordion.Item>
    </Accordion>
    <Group gap="xs">
      {Object.entries(information).map(([setting, label]) => (
        <CallButton key={setting} variant="default" onClick={() => openPortal(setting)}>
          {label}
        </CallButton>
      ))}
    </Group>
    <Group gap="xs" mt="xs">
      {Object.entries(guides).map(([setting, label]) => (
        <CallButton key={setting} variant="subtle" onClick={() => openPortal(setting)}>
          {label}
        </CallButton>
      ))}
    </Group>
  </PageSection>
);
