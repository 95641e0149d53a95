/*
 * Lists the virtual entities with their number of accounts and, for an opened one, shows how these
 * accounts are linked. The two levels are separate readings: summary supplies the list and the
 * caption, while mapped is read anew each time an entity is opened. The total above the table is
 * added up from the entities' own counts, without another request. The buttons for creating
 * entities and accounts are left out on a dashboard that's for viewing only.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import type { VirtualAccountLinkage } from "@/records/virtual-accounts";
import { countLinked, type EntityCount, fetchCompanyName, fetchEntityCounts, fetchEntityList } from "../model";
import { nls } from "./texts";

const { header, labels } = nls;

const entitySummary = () =>
  viewModel({
    summary: reading(async () => {
      // Both requests start together. The company name alone goes through unlessLate. It's used
      // for nothing but the caption, which can do without it.
      const [entities, company] = await Promise.all([fetchEntityCounts(), unlessLate(fetchCompanyName)]);
      return { entities, company };
    }),
    /** The entity whose linked accounts are counted. */
    chosen: null as EntityCount | null,
    mapped: reading(async (id: string) => {
      // Fixes the entity, so that the calls below differ just in the kind of link.
      const count = (linkage: VirtualAccountLinkage) => countLinked(id, linkage);
      // The four requests run at the same time, and if one fails the whole reading fails. The
      // dialog therefore never adds up a partial set of counts. The entity is the first of the
      // returned list and is undefined if the list is empty, which the view checks before it uses
      // the name.
      const [[entity], toAccounts, toStructures, unlinked] = await Promise.all([
        fetchEntityList(id),
        count("linkToRealAcc"),
        count("linkToStructure"),
        count("unmappedVirtualAcc"),
      ]);
      // The total isn't part of the result. The view adds the three counts, so 3, 2 and 4 are
      // shown with a total of 9.
      return { entity, toAccounts, toStructures, unlinked };
    }),
    // Setting chosen opens the dialog at once, while the counts are still being read. The clearing
    // keeps the figures of the entity opened before from appearing under the new one.
    open(entity: EntityCount) {
      this.chosen = entity;
      this.mapped.clear();
      this.mapped.read(entity.virtualEntityId);
    },
    // Leaves the counts in mapped. They're out of sight without the dialog, and the next open
    // clears them.
    close() {
      this.chosen = null;
    },
  });

/** The virtual entities, with the number of their accounts and how these are linked. */
export default screen(
  entitySummary,
  (vm, dashboard) => (
    <PageSection
      heading={header.entitySummary}
      caption={vm.summary.value?.company}
      aside={
        !dashboard.viewsOnly && (
          <Group gap="xs">
            <ScreenButton size="xs" variant="default" to="virtual-entity-create">
              {labels.createEntity}
            </ScreenButton>
            <ScreenButton size="xs" variant="default" to="virtual-account">
              {labels.createAccounts}
            </ScreenButton>
          </Group>
        )
      }
    >
      <Loaded reading={vm.summary}>
        {({ entities }) =>
          entities.length ? (
            <>
              <Rows
                rows={[
                  { label: labels.virtualEntityCount, value: entities.length },
                  { label: labels.virtualAccountCount, value: entities.reduce((sum, one) => sum + one.mappedVirtualAccounts, 0) },
                ]}
              />
              <Table
                label={labels.virtualEntity}
                rows={entities}
                columns={[
                  { key: "virtualEntityName", label: labels.entityName },
                  { key: "mappedVirtualAccounts", label: labels.mappedAccounts },
                ]}
                pageSize={5}
                onOpen={vm.open}
              />
            </>
          ) : (
            <EmptyState title={labels.noData} text={labels.subData} />
          )
        }
      </Loaded>
      {vm.chosen && (
        <Modal title={labels.virtualAccountMappingDetails} onClose={vm.close}>
          <Loaded reading={vm.mapped}>
            {({ entity, toAccounts, toStructures, unlinked }) => (
              <>
                <Rows
                  rows={[
                    { label: labels.virtualEntity, value: entity && [entity.virtualEntityName, entity.virtualEntityId] },
                    { label: labels.linkedToRealAccounts, value: toAccounts },
                    { label: labels.linkedToStructures, value: toStructures },
                    { label: labels.unMappedVirtualAccounts, value: unlinked },
                    { label: labels.totalVirtualAccounts, value: toAccounts + toStructures + unlinked },
                  ]}
                />
                <p>{labels.popUpNote}</p>
              </>
            )}
          </Loaded>
        </Modal>
      )}
    </PageSection>
  ),
  { reads: "summary" },
);
