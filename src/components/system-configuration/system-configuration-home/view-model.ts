import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format, namesInText } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { askUser } from "@/base-models/questions";
import { type Baseline, baselineOf, checkConflict, readBaseline } from "@/base-models/service/changes";
import { Progress } from "@/framework/elements/api/forms/progress";
import { type ComponentParams, viewModel } from "@/framework/screen";
import {
  type Entity,
  fetchConfiguration,
  fetchProperties,
  type Installation,
  type Property,
  saveInstallation,
  saveProperties,
} from "./model";
import { nls } from "./texts";

const fetchInstallation = async () => (await fetchConfiguration()).installation;

export const systemConfigurationHome = ({ dashboard }: ComponentParams) => {
  /** The records as last read or saved. They show whether another user has changed them since, before a step is saved. */
  const held: { installation?: Baseline<Installation>; properties: Record<string, Baseline<Property[]>> } = { properties: {} };
  return viewModel({
    configuration: reading(
      async () => {
        const { installation, hosts } = await fetchConfiguration();
        return { installation: observable(installation), hosts };
      },
      ({ installation }) => {
        held.installation = baselineOf(toJS(installation), fetchInstallation);
      },
    ),
    /** The properties by entity, loaded once the entities have been saved. */
    properties: observable({} as Record<string, Property[]>),
    progress: new Progress(),
    isSaved: false,

    /** The entities that the bank uses: only the first one if it doesn't use several. The others stay stored for later. */
    get entities(): Entity[] {
      const { multiEntity, entities = [] } = this.configuration.value!.installation;
      return multiEntity === "N" ? entities.slice(0, 1) : entities;
    },
    /** Returns everything that was entered. Each step is saved at the bank when it is completed. */
    entered(): unknown {
      return [this.configuration.value?.installation, this.properties];
    },
    async keepEntities() {
      if (!(await this.mayDelete())) return false;
      const installation = toJS(this.configuration.value!.installation);
      await checkConflict(held.installation!, installation, () => this.configuration.read());
      await saveInstallation(installation);
      held.installation!.record = installation;
      for (const { entityId } of this.entities) if (!this.properties[entityId]) await this.readProperties(entityId);
      this.progress.settle(this.entered());
      return true;
    },
    /** Asks before entities that were removed from the list are deleted. If the user declines, restores them and returns false. */
    async mayDelete(): Promise<boolean> {
      const { installation } = this.configuration.value!;
      const { entities = [] } = installation;
      const deleted = (held.installation!.record.entities ?? []).filter(({ entityId }) =>
        entities.every((one) => one.entityId !== entityId),
      );
      if (!deleted.length) return true;
      const names = namesInText(deleted.map(({ entityName }) => entityName));
      if (await askUser(nls.entitiesStep, format(nls.deletes, { entities: names }), { final: true })) return true;
      installation.entities = [...entities, ...deleted];
      return false;
    },
    async readProperties(entityId: string) {
      const began = await readBaseline(() => fetchProperties(entityId));
      held.properties[entityId] = began;
      this.properties[entityId] = began.record;
    },
    async keepProperties(entityId: string) {
      const properties = toJS(this.properties[entityId]!);
      await checkConflict(held.properties[entityId]!, properties, () => this.readProperties(entityId));
      await saveProperties(entityId, properties);
      held.properties[entityId]!.record = properties;
      this.progress.settle(this.entered());
      if (this.entities.at(-1)!.entityId !== entityId) showMessages(null, [nls.nextEntity], "SUCCESS");
    },
    async cancel() {
      if (await askUser(nls.header, nls.lost)) dashboard.switchModule();
    },
    finish() {
      this.isSaved = true;
    },
    leave() {
      this.isSaved = false;
      dashboard.hideDetails();
    },
  });
};
