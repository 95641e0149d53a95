import { List } from "@mantine/core";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { nls } from "./brimdigital-status.texts";

/** Notes for staff about changing a user's status. */
export const Notes = () => (
  <PageSection>
    <List spacing="xs">
      {Object.values(nls.notes).map((note) => (
        <List.Item key={note}>{note}</List.Item>
      ))}
    </List>
  </PageSection>
);
