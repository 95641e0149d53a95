/*
 * Reads and writes the bank's setup through the base service. The installation is one record that
 * includes its list of entities, while properties are read and saved for one entity at a time, so
 * those calls take an entity ID.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";

export interface Entity {
  entityId: string;
  entityName: string;
  timeZone: string;
}

export interface Installation {
  host: string;
  multiEntity: "Y" | "N";
  dataSharing: "Y" | "N";
  entities?: Entity[];
}

/** A property that every entity needs, with the module that uses it. */
export interface Property {
  module: string;
  categoryId: string;
  propertyId: string;
  propertyValue: string;
}

interface Configuration {
  installation: Installation;
  hosts?: { code: string; description: string }[];
}

export const fetchConfiguration = (): Promise<Configuration> => baseService.fetch({ url: "systemConfiguration" });

export const saveInstallation = (installation: Installation): Promise<Answer> =>
  baseService.update({ url: "systemConfiguration", body: installation });

export const fetchProperties = (entity: string): Promise<Property[]> =>
  fetchList("properties", { url: "systemConfiguration/{entity}/properties" }, { entity });

/**
 * Sends each property without `module`, which the screen uses to label the field. The rest pattern
 * builds new objects, so the caller's list keeps its modules.
 */
export const saveProperties = (entity: string, properties: readonly Property[]): Promise<Answer> =>
  baseService.update(
    {
      url: "systemConfiguration/{entity}/properties",
      body: { properties: properties.map(({ module: _, ...property }) => property) },
    },
    { entity },
  );
