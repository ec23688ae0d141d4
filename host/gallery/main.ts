/*
 * Starts the app with the gallery's pages added to its routes. Each name is paired with a function
 * that imports its module when called, so registering a page loads none of its code. The order
 * matters: the table is filled first, and the app's main module is imported last.
 */
import { LazyPage, type PageView } from "#app/lazy_page";
import { routeTable } from "#app/route_table";

/** The module with pages of its own for looking at the kit's widgets and testing them. */
const galleryPages: Record<string, () => Promise<PageView>> = {
  "gallery/all": () => import("./all_demos").then((module) => module.AllDemos),
  "gallery/list": () => import("./list_demo").then((module) => module.ListDemo),
  "gallery/states": () => import("./states_demo").then((module) => module.StatesDemo),
  "gallery/motion": () => import("./motion_demo").then((module) => module.MotionDemo),
  "gallery/pictures": () => import("./pictures_demo").then((module) => module.PicturesDemo),
  "gallery/controls": () => import("./controls_demo").then((module) => module.ControlsDemo),
  "gallery/dialogs": () => import("./dialogs_demo").then((module) => module.DialogsDemo),
  "gallery/pickers": () => import("./pickers_demo").then((module) => module.PickersDemo),
  "gallery/jobs": () => import("./jobs_demo").then((module) => module.JobsDemo),
  "gallery/tabs": () => import("./tabs_demo").then((module) => module.TabsDemo),
  "gallery/forms": () => import("./forms_demo").then((module) => module.FormsDemo),
  "gallery/resume": () => import("./resume_demo").then((module) => module.ResumeDemo),
  "gallery/labels": () => import("./labels_demo").then((module) => module.LabelsDemo),
  "gallery/tab_lists": () => import("./tab_lists_demo").then((module) => module.TabListsDemo),
  "gallery/picture_page": () => import("./picture_page_demo").then((module) => module.PicturePageDemo),
  "gallery/job_list": () => import("./job_list_demo").then((module) => module.JobListDemo),
};

for (const [name, load] of Object.entries(galleryPages)) {
  // Writes into the shared table object itself, so modules that import it see the new entries. A
  // name that is already there would be replaced.
  (routeTable as Record<string, LazyPage>)[name] = new LazyPage(load);
}
// Has to be a dynamic import. A static one would be evaluated before the loop above, and the main
// module would run without the gallery's routes.
import("#main");
