import { Button, Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { mayOpen } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import { remitterRangeText } from "@/records/remitter-ranges";
import { customerOf, fetchRemitterIdentifiersList } from "../model";
import { nls } from "./texts";

/** The remitter lists with their IDs. */
export default screen(
  ({ dashboard }: ComponentParams) => ({
    lists: reading(async () => {
      const ids = await fetchRemitterIdentifiersList(customerOf(dashboard));
      const names = new Map(ids.map(({ remitterListId, remitterListName }) => [remitterListId, remitterListName]));
      return [...names].map(([id, name]) => ({
        name: [name, id],
        ids: ids.filter(({ remitterListId }) => remitterListId === id).map(remitterRangeText),
      }));
    }),
  }),
  ({ lists }, dashboard) => (
    <PageSection
      heading={nls.title}
      aside={
        <Group gap="xs">
          {mayOpen("virtual-identifiers-create") && (
            <Button size="xs" variant="default" onClick={() => dashboard.loadComponent("virtual-identifiers-create")}>
              {nls.createRemitterList}
            </Button>
          )}
          <Button size="xs" variant="default" onClick={() => dashboard.loadComponent("remittance-search")}>
            {nls.viewRemitterId}
          </Button>
        </Group>
      }
    >
      <Loaded reading={lists}>
        {(all) => (
          <Table
            label={nls.title}
            rows={all}
            columns={[
              { key: "name", label: nls.listNameAndId },
              { key: "ids", label: nls.mappedId },
            ]}
            pageSize={5}
            empty={<EmptyState title={nls.noData} text={nls.subData} />}
          />
        )}
      </Loaded>
    </PageSection>
  ),
  { reads: "lists" },
);
