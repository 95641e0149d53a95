/**
 * Returns Arabic texts for mapping relationships to host codes; relationshipId labels the name and
 * the identifier together, and hostCode is the prompt for a valid code.
 */
export const translations = () => ({
  "relationship-mapping": {
    relationshipMappingMaintenance: "إدارة ربط العلاقات",
    reviewHeader: "بدأت طلب ربط علاقات. راجع التفاصيل قبل التأكيد!",
    relationshipId: "اسم العلاقة ومعرّفها",
    relationshipDescription: "وصف العلاقة",
    mapRelationship: "ربط العلاقة",
    relationsipMappingTable: "جدول إدارة ربط العلاقات",
    hostCode: "أدخل رمزًا صحيحًا للعلاقة لدى المضيف",
  },
});
