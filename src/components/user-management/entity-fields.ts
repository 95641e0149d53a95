import type { Identifier } from "@/base-models/values";
import type { TouchPointAccess, UserEntity, UserEntityFields, UserEntityLimits, UserRelationship, UserType } from "@/records/users";

/** The limit package for one touch point, for a group of them, or for all ("GLOBAL"). */
export interface LimitChoice {
  accessPoint: string;
  isGroup: boolean;
  selectedLimitPackage: string;
}

/** A user's details in one unit of the bank. */
export interface UnitPlace {
  entityId: string;
  entityName: string | null;
  party: Identifier | null;
  partyName: string | null;
  /** Null if the unit has no limit packages to choose from. */
  limits: readonly LimitChoice[] | null;
}

const nowhere: UserEntity = {
  entityId: null,
  entityName: null,
  partyName: null,
  userPartyRelationship: { determinantValue: null, partyId: { value: null, displayValue: null }, userId: null },
};

const limitsIn = ({ entityId, limits }: UnitPlace): UserEntityLimits => ({
  targetUnit: entityId,
  entityLimitPackageMappingDTO: (limits ?? [])
    .filter(({ selectedLimitPackage }) => selectedLimitPackage)
    .map(({ accessPoint, isGroup, selectedLimitPackage: id }) => ({
      limitPackage: { accessPointGroupType: isGroup ? "GROUP" : "SINGLE", accessPointValue: accessPoint, key: { id } },
    })),
});

/** Returns the members about a user's units, as the bank expects them. Their order differs between a new user and a changed one. */
export function entityFields(
  userType: UserType,
  userId: string,
  home: UnitPlace,
  others: readonly UnitPlace[],
  isNew: boolean,
): UserEntityFields {
  const homeEntity = home.entityId;
  const ids = others.map(({ entityId }) => entityId);
  if (userType === "administrator") {
    const entities = [...others, home].map((place) => ({
      entityId: place.entityId,
      entityName: place === home ? null : place.entityName,
      partyName: place === home ? place.partyName : null,
      userPartyRelationship: null,
    }));
    return isNew
      ? { homeEntity, accessibleEntity: [...ids, homeEntity], accessibleEntities: entities }
      : { homeEntity, partyId: {}, accessibleEntity: [homeEntity, ...ids], accessibleEntities: [nowhere, ...entities] };
  }

  const relationshipOf = ({ entityId, party }: UnitPlace): UserRelationship => ({
    determinantValue: entityId,
    partyId: isNew ? { value: party!.value } : { value: party!.value, displayValue: party!.displayValue },
    userId,
    relationshipType: userType === "retailuser" ? "I" : "O",
  });
  const places = [home, ...others];
  const limitPackages = [...others.map(limitsIn), ...(home.limits ? [limitsIn(home)] : [])];
  return {
    ...(!isNew && { partyId: { ...home.party! } }),
    homeEntity,
    accessibleEntity: [...ids, homeEntity],
    accessibleEntities: places.map((place) => ({
      entityId: place.entityId,
      entityName: place === home ? null : place.entityName,
      partyName: place.partyName,
      userPartyRelationship: relationshipOf(place),
    })),
    userPartyRelationshipDTOs: places.map(relationshipOf),
    limitPackages: limitPackages.length ? limitPackages : null,
  };
}

/** Returns an entry for every touch point, including those that the user doesn't get. */
export const touchPointsIn = (entityId: string, offered: readonly string[], granted: readonly string[]): TouchPointAccess[] =>
  offered.map((accessPointId) => ({ accessPointId, userId: null, status: granted.includes(accessPointId), determinantValue: entityId }));
