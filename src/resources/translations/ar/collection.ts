/**
 * Arabic texts for starting a collection, either from scratch or from a saved template or draft.
 * Templates and drafts have separate label groups because their tables differ: templates also show
 * the last update, access type, creator and product, while drafts show the customer number. Each
 * has its own message for an empty list.
 */
export const translations = () => ({
  "list-collection": {
    navLabels: {
      initiate: "بدء تحصيل",
      drafts: "المسودات",
      template: "القوالب",
      navBarDescription: "شريط التنقل للتحصيل",
      initiateUsing: "البدء باستخدام",
    },
    heading: { collectionInitiation: "بدء تحصيل" },
    messages: { noTemplateCreated: "ليست لديك قوالب محفوظة.", noDraftCreated: "ليست لديك مسودات محفوظة." },
    templates: {
      labels: {
        templateName: "اسم القالب",
        savedOn: "تاريخ الحفظ",
        updatedOn: "آخر تحديث",
        beneficiary: "المستفيد",
        applicant: "مقدم الطلب",
        access_type: "نوع الوصول",
        createdBy: "أنشأه",
        product: "المنتج",
        listofTemplates: "جدول القوالب",
      },
    },
    drafts: {
      labels: {
        draftName: "اسم المسودة",
        savedOn: "تاريخ الحفظ",
        beneficiary: "المستفيد",
        applicant: "مقدم الطلب",
        customerId: "رقم العميل",
        listofDrafts: "جدول المسودات",
      },
    },
  },
});
