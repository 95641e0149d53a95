import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { askUser } from "@/base-models/questions";
import { Progress } from "@/framework/elements/api/forms/progress";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { type Entity, fetchConfiguration, fetchProperties, type Property, saveInstallation, saveProperties } from "./model";
import { nls } from "./texts";

export const systemConfigurationHome = ({ dashboard }: ComponentParams) =>
  viewModel({
    configuration: reading(async () => {
      const { installation, hosts } = await fetchConfiguration();
      return { installation: observable(installation), hosts };
    }),
    /** By entity, once its step is reached. */
    properties: observable({} as Record<string, Property[]>),
    progress: new Progress(),
    isSaved: false,

    opened() {
      if (!this.configuration.value) this.configuration.read();
    },
    /** Those that the bank works with. The others stay, for when there are several again. */
    get entities(): Entity[] {
      const { multiEntity, entities = [] } = this.configuration.value!.installation;
      return multiEntity === "N" ? entities.slice(0, 1) : entities;
    },
    /** Each step is kept at the bank once it is done. */
    entered(): unknown {
      return [this.configuration.value?.installation, this.properties];
    },
    async keepEntities() {
      const { installation } = this.configuration.value!;
      await saveInstallation(toJS(installation));
      for (const { entityId } of this.entities) this.properties[entityId] ??= await fetchProperties(entityId);
      this.progress.settle(this.entered());
    },
    async keepProperties(entityId: string) {
      await saveProperties(entityId, toJS(this.properties[entityId] ?? []));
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
