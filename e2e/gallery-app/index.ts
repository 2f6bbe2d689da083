import { registerRootComponent } from 'expo';
import { fastStore } from '#/platform/fast-store';
import { GalleryApp } from './GalleryApp';

fastStore.prepare().then(() => registerRootComponent(GalleryApp));
