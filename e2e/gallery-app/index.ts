import { registerRootComponent } from 'expo';
import { keyValueStorage } from '#/platform/key-value-storage';
import { GalleryApp } from './GalleryApp';

keyValueStorage.prepare().then(() => registerRootComponent(GalleryApp));
